// The screens of what waits for the player each day.
import { row } from './row.mjs';

export const LAYOUTS = { 'Ui/layoutParts/AchievementWindow.template': row };
