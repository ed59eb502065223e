// Small polls behind a banner at home. Each player votes once and then sees their choice. If the picture for their post
// could not be loaded, they can choose again.
import {say, textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';
import {enterLottery} from '../lottery/progress.mjs';

const POLLS = {
  1: {
    title: say('Where Next?', '次の旅路'),
    question: say(
      'Three roads leave the lighthouse.\nWhich one shall we take?',
      '灯台から三つの道がのびています。\n次はどの道を行きましょうか。',
    ),
    thanks: say('You want to take the {0}.', '{0}を選びました。'),
    post: say('I would take the {0}.', '{0}を行きたい！'),
    choices: [say('Sea Road', '海辺の道'), say('Wood Road', '森の道'), say('Hill Road', '丘の道')],
  },
};

export default (server) => {
  let picture; // only drawn once, because it blocks the server
  const choiceOf = (poll, target) => POLLS[poll].choices[target - 1];
  return {
    newcomer: () => ({}), // the chosen option by poll
    requests: {
      'vote/info': ({polls}, {vote_id: id}, {language}) => {
        if (!Object.hasOwn(POLLS, id)) throw new Refused();
        const {title, question, thanks, post, choices} = POLLS[id];
        const chosen = polls[id];
        const words = (text) => textIn(text, language).replaceAll('\n', '/n');
        return {
          is_vote: Boolean(chosen),
          ...(chosen && {vote_name: words(choiceOf(id, chosen))}),
          vote_info: {
            title_text: words(title),
            before_content_text: words(question),
            after_content_text: words(thanks),
            tweet_text: words(post),
            tweet_tag: '',
            tweet_url: '',
            tweet_image: `polls/${id}.png`,
          },
          vote_list: choices.map((choice, i) => ({target_id: i + 1, vote_name: words(choice)})),
        };
      },
      'vote/execute': (player, {vote_id: id, target_id: target}) => {
        if (!Object.hasOwn(POLLS, id) || !choiceOf(id, target)) throw new Refused();
        player.polls[id] = Number(target);
        enterLottery(server, player);
      },
    },
    routes: [
      [
        'GET',
        /^vantrel\/polls\/\d+\.png$/,
        async () => {
          // imported late, because it takes a while to load
          const {PICTURES} = await import('../../content/news/pictures.mjs');
          return {type: 'image/png', body: (picture ??= PICTURES['UiDownload/banner_vote.png']().png())};
        },
      ],
    ],
  };
};
