// The screen of friends.
import {categories} from '../chat/layouts.mjs';
import {board, idField, list, person, WARM} from '../guild/parts.mjs';
import {button, text} from '../lib/parts.mjs';

const screen = () => ({Panel: {}, children: [categories()]});
/** all: the text of the button at its foot, if it has one. */
const people = (none, all) => () => ({
  children: [
    board(),
    text('number', 376, 219, 18, 300, {pivot: 'Right', color: WARM}),
    list('people', [none === 'OtherFriend_0025' ? 206 : 236, all ? -172 : -232], person, none),
    {
      name: 'foot',
      active: Boolean(all),
      Panel: {depth: 9},
      children: [button('removeAll', all ?? '', 250, -204, 280, 50, 20, '01')],
    },
  ],
});
const search = () => ({children: [board(), idField('OtherFriend_SearchHint', 'OtherFriend_SearchButton')]});

export const LAYOUTS = {
  'Ui/Friend.template': screen,
  'Ui/Friend/Search.template': search,
  'Ui/Friend/Friends.template': people('OtherFriend_0025'),
  'Ui/Friend/Played.template': people('OtherFriend_0026'),
  'Ui/Friend/Received.template': people('OtherFriend_0024', 'OtherFriend_DeclineAll'),
  'Ui/Friend/Sent.template': people('OtherFriend_0023', 'OtherFriend_TakeBackAll'),
};
