using Microsoft.AspNetCore.Http;

namespace Pavik.LocalService;

/// <summary>
/// Refuses requests from web pages, because only games may use this service. A browser's request names the page's origin, or the foreign host name
/// by which it has reached this service.
/// </summary>
internal static class BrowserRequestFilter
{
    public static Task FilterRequest(HttpContext context, RequestDelegate next)
    {
        if (!context.Request.Headers.ContainsKey("Origin") && context.Request.Host.Host is "127.0.0.1" or "localhost")
            return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }
}
