import { Hono } from 'hono';
import { look } from '../control';
import { record } from '../record';
import type { Env } from '../service';
import { type World, worldPart } from '../world';

interface Post {
  readonly channel?: string;
  readonly username?: string;
  readonly text: string;
}

const posts = worldPart<Post[]>('chatPosts', () => [], { kept: false });

function readPayload(text: unknown): Post | undefined {
  try {
    const post = JSON.parse(String(text));
    return typeof post?.text === 'string' ? post : undefined;
  } catch {
    return undefined;
  }
}

/** Receives messages for the support chat. */
export const chat = (world: World) =>
  new Hono<Env>().post('/', async (call) => {
    const post = readPayload((await call.req.parseBody()).payload);
    if (!post) return call.text('invalid_payload', 400);
    world.change(posts, (all) => record(all, post));
    return call.text('ok');
  });

export const chatControls = (world: World) => ({
  chatPosts: look('What was posted to the support chat, oldest first.', [], () => world.read(posts)),
});
