using Microsoft.AspNetCore.Http;

namespace Pavik.LocalService;

/// <summary>Keeps web pages out: a browser names the page's origin, or the foreign host by which it came here.</summary>
internal static class OwnMachineOnly
{
    public static Task Check(HttpContext context, RequestDelegate next)
    {
        if (!context.Request.Headers.ContainsKey("Origin") && context.Request.Host.Host is "127.0.0.1" or "localhost")
            return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }
}
