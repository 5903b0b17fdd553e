import { settings } from './config/settings';
import { send } from './http/send';

interface Recognised {
  responses: { fullTextAnnotation?: { text?: string } }[];
}

/** The text in a base64 image, "" when there is none, false when the service refuses, nothing when it can't be asked. */
export async function getTextFromImage(image: string): Promise<string | false | undefined> {
  if (!settings.visionKey) return false;
  try {
    const answer = await send({
      method: 'POST',
      url: `${settings.visionUrl}/v1/images:annotate?key=${encodeURIComponent(settings.visionKey)}`,
      headers: { 'Content-Type': 'application/json' },
      body: { requests: [{ image: { content: image }, features: [{ type: 'TEXT_DETECTION' }] }] },
      session: false,
    });
    if (answer.failed) throw answer.failed;
    if (answer.status < 200 || answer.status > 299) return false;
    return (answer.json as Recognised).responses[0]?.fullTextAnnotation?.text ?? '';
  } catch (error) {
    console.log('Error while using Google Cloud Vision API:', error);
    return undefined;
  }
}
