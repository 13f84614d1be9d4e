using System.Text.Encodings.Web;
using System.Text.Json;

namespace Pavik.LocalService.Accounts;

internal static class AccountJson
{
    /// <summary>A request is refused when a member is missing that has no default.</summary>
    public static readonly JsonSerializerOptions Options = new()
    {
        PropertyNameCaseInsensitive = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <exception cref="JsonException">The body is not what the request needs.</exception>
    public static T Read<T>(ReadOnlySpan<byte> body) => JsonSerializer.Deserialize<T>(body, Options) ?? throw new JsonException("The body is null.");
}
