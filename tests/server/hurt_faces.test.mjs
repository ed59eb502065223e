import assert from 'node:assert/strict';
import {test} from 'node:test';

import {HEIGHT, WIDTH} from '../../content/art/cards.mjs';
import {hurtFace} from '../../content/art/hurt_faces.mjs';
import {headOf} from '../../content/art/large_heads.mjs';
import {readJpeg} from '../../content/lib/jpeg.mjs';

const FACES = {
  'a person': 'bannerguard/banner_recruit',
  'a person in profile': 'lumenary/pilgrim_knight',
  'an animal with two eyes': 'neutral/cliff_bear',
  'an animal in profile': 'neutral/gatecrasher_boar',
  'an animal with closed eyes': 'neutral/whale_of_the_night_sky',
};
for (const [who, scene] of Object.entries(FACES))
  test(`pain changes only the face of ${who}`, async () => {
    const card = {id: 1, scene};
    const drawn = (await import(`../../content/art/card_scenes/${scene}.mjs`)).default;
    const {face} = drawn.figure;
    const radius = face.radius * (headOf(drawn, card, false)?.growth ?? 1); // people have large heads on the stage
    const {width, height} = readJpeg((await hurtFace(card, false)).png);
    // the picture has the same middle as the card's, and ends where nothing changes
    const [aside, high] = [width / 2 - Math.abs(face.x - WIDTH / 2), height / 2 - Math.abs(face.y - HEIGHT / 2)];
    for (const reach of [aside, high]) assert.ok(reach > -radius && reach < 1.3 * radius, `${reach} of ${radius}`);
  });

test('eyes behind sunglasses show no pain', async () => {
  const {width, height} = readJpeg((await hurtFace({id: 1, scene: 'cogwrought/cart_that_pulls_itself'}, false)).png);
  assert.deepEqual([width, height], [1, 1]);
});
