// The documents to which players agree. New players do so when they enter the game. Everybody is shown later versions
// once.
import {Refused} from '../base/refused.mjs';

const DOCUMENTS = ['tos', 'policy', 'kor_authority'];
const STATE = {agreed: 0, toBeShown: 2};

const versionsNow = ({store}) => store.get('server', 'documents') ?? {tos: 1, policy: 1, kor_authority: 1};
/** Members of answers: the current version of each document, and whether the player has to see it. */
export const consents = (server, {agreed}) =>
  Object.fromEntries(
    DOCUMENTS.flatMap((name) => {
      const version = versionsNow(server)[name];
      return [
        [`${name}_id`, version],
        [`${name}_state`, (agreed?.[name] ?? 1) >= version ? STATE.agreed : STATE.toBeShown],
      ];
    }),
  );
export const agree = (server, {transfer}, {agreement_type: type, agreement_id: version}) => {
  const name = DOCUMENTS[Number(type) - 1];
  if (!name || Number(version) !== versionsNow(server)[name]) throw new Refused();
  transfer.agreed = {...transfer.agreed, [name]: Number(version)};
};
export const publish = (server, versions) => {
  server.store.put('server', 'documents', {...versionsNow(server), ...versions});
};
