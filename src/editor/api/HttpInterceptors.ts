import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { type HttpResponse, unpackBrotli } from '@/platform/http';

export const HttpInterceptors = {
  decodeHttpResponse(response: HttpResponse): HttpResponse {
    if (response.headers['content-encoding'] !== 'br') return response;
    const { responseType, url } = response.config;
    if (responseType === 'arraybuffer') return { ...response, data: unpackBrotli(response.data as ArrayBuffer) };
    YolEditorEventLogger.handleEvent({
      error: 'Brotli in unexpected response',
      data: { extraData: url },
      trackAsError: true,
      level: 'error',
    });
    return response;
  },
};
