// The decks of each player. Until he changes them they are the sample's, named in his language.
import { heldCards } from './cards.mjs';

const DEFAULT_SLEEVE = 3000011, MOST_DECKS = 36, MOST_CARDS = 50, COMPLETE = 40, COPIES = 3;
export const FORMATS = { rotation: 1, unlimited: 2 };  // numbers of the formats on the wire; 0 asks for all
const EMPTY = { deck_name: '', class_id: 0, is_complete_deck: false, card_id_array: [] };
const isFormat = (format) => Object.values(FORMATS).includes(format);

export function deckBook({ cards, players }) {
  // Without a leader of its own a deck shows the one that he has chosen for its class.
  const samples = () => cards().decks.map((deck, i) => ({
    deck_no: i + 1, sample: i, class_id: deck.class_id, sleeve_id: deck.sleeve_id ?? DEFAULT_SLEEVE, leader_skin_id: 0, cards: deck.cards,
  }));
  const kept = (player, format) => player.decks?.[format] ?? samples();
  const own = (player, format) => ((player.decks ??= {})[format] ??= samples());  // from now on they are his

  const lacksAny = (player, deck) => {
    const held = heldCards(cards(), player);
    return deck.cards.some((id) => deck.cards.filter((one) => one === id).length > (held.get(id) ?? 0));
  };
  const shown = (deck, format, language, player) => ({
    deck_no: deck.deck_no, format, deck_name: deck.name ?? cards().decks[deck.sample]?.name[language] ?? cards().decks[deck.sample]?.name.Eng ?? '',
    class_id: deck.class_id, sub_class_id: deck.sub_class_id ?? 0, sleeve_id: deck.sleeve_id, leader_skin_id: deck.leader_skin_id,
    is_complete_deck: deck.cards.length === 40, is_include_un_possession_card: Boolean(player) && lacksAny(player, deck), restricted_card_exists: false, is_recommend: 0,
    create_deck_time: '2024-01-01 00:00:00', is_random_leader_skin: deck.random_skins?.length ? 1 : 0, leader_skin_id_list: deck.random_skins ?? [],
    card_id_array: deck.cards,
  });
  // His decks, and then the places that are still free.
  const list = (player, format, language) => {
    const decks = kept(player, format), taken = new Set(decks.map((deck) => deck.deck_no));
    const free = Array.from({ length: MOST_DECKS }, (_, i) => i + 1).filter((number) => !taken.has(number));
    return [...decks.map((deck) => shown(deck, format, language, player)), ...free.map((deck_no) => ({ ...EMPTY, deck_no, format }))];
  };
  const info = (player, { deck_format: format }, { language }) => ({
    maintenance_card_list: [],
    ...(format === 0
      ? { user_deck_rotation: list(player, FORMATS.rotation, language), user_deck_unlimited: list(player, FORMATS.unlimited, language) }
      : { user_deck_list: isFormat(format) ? list(player, format, language) : [] }),
    default_deck_list: samples().map((deck) => ({ ...shown(deck, format, language), deck_no: 90 + deck.class_id })),
  });

  // One deck changes. What the player doesn't have stays as it was.
  const change = (apply) => (player, parameters, client) => {
    const { deck_format: format, deck_no: number } = parameters;
    const deck = isFormat(format) && own(player, format).find((d) => d.deck_no === Number(number));
    if (!deck) return { user_deck: {} };
    apply(deck, parameters);
    players.save();
    return { user_deck: shown(deck, format, client.language, player) };
  };
  // Fills up what he has chosen: with the sample's cards of the class, then with neutral ones. Nothing he doesn't own.
  const complete = (player, { class_id: classId, chosen_card_ids: chosen }) => {
    const held = heldCards(cards(), player), deck = [], used = new Map();
    const sample = cards().decks.find((one) => one.class_id === Number(classId))?.cards ?? [];
    const neutral = cards().neutral.flatMap((id) => Array(COPIES).fill(id));
    for (const id of [...ids(chosen), ...sample, ...neutral]) {
      const copies = used.get(id) ?? 0;
      if (deck.length >= COMPLETE || copies >= Math.min(COPIES, held.get(id) ?? 0)) continue;
      used.set(id, copies + 1);
      deck.push(id);
    }
    return deck;
  };
  const ids = (list) => (Array.isArray(list) ? list : []).map(Number).filter(Number.isSafeInteger);

  return {
    list,
    requests: {
      'auto_deck/create': complete,
      'deck/info': info,
      'deck/my_list': info,
      'deck/get_empty_deck_number': (player, { deck_format: format }) => {
        const taken = kept(player, format).map((deck) => deck.deck_no);
        return { empty_deck_num: Array.from({ length: MOST_DECKS }, (_, i) => i + 1).find((n) => !taken.includes(n)) ?? 0 };
      },
      'deck/update': (player, parameters, client) => {
        const { deck_format: format, deck_no: number } = parameters;
        if (isFormat(format) && number >= 1 && number <= MOST_DECKS) {
          const decks = own(player, format), at = decks.findIndex((deck) => deck.deck_no === number);
          if (parameters.is_delete) {
            if (at >= 0) decks.splice(at, 1);
          } else {
            const deck = {
              deck_no: number, class_id: Number(parameters.class_id), sub_class_id: Number(parameters.sub_class_id ?? 0), sleeve_id: Number(parameters.sleeve_id),
              leader_skin_id: Number(parameters.leader_skin_id), random_skins: parameters.is_random_leader_skin ? ids(parameters.leader_skin_id_list) : [],
              name: String(parameters.deck_name), cards: ids(parameters.card_id_array).slice(0, MOST_CARDS),
            };
            if (at >= 0) decks[at] = deck;
            else decks.push(deck);
          }
          players.save();
        }
        return { achieved_info: {}, ...info(player, parameters, client) };
      },
      'deck/update_name': change((deck, { deck_name: name }) => { deck.name = [...String(name)].slice(0, 24).join(''); }),
      'deck/update_sleeve': change((deck, { sleeve_id: id }) => { deck.sleeve_id = Number(id); }),
      'deck/update_leader_skin': change((deck, { leader_skin_id: id }) => { Object.assign(deck, { leader_skin_id: Number(id), random_skins: [] }); }),
      'deck/update_random_leader_skin': change((deck, { leader_skin_id_list: skins }) => {
        deck.random_skins = ids(skins);
        deck.leader_skin_id = deck.random_skins[Math.floor(Math.random() * deck.random_skins.length)] ?? deck.leader_skin_id;
      }),
      'deck/update_order': (player, parameters, client) => {
        const order = ids(parameters.deck_order), { deck_format: format } = parameters;
        if (isFormat(format)) {
          const place = (deck) => (order.includes(deck.deck_no) ? order.indexOf(deck.deck_no) : order.length);
          own(player, format).sort((a, b) => place(a) - place(b));
          players.save();
        }
        return info(player, parameters, client);
      },
      'deck/delete_deck_list': (player, parameters, client) => {
        const gone = ids(parameters.deck_no_list), { deck_format: format } = parameters;
        if (isFormat(format)) {
          player.decks[format] = own(player, format).filter((deck) => !gone.includes(deck.deck_no));
          players.save();
        }
        return info(player, parameters, client);
      },
    },
  };
}
