using System.Text.Encodings.Web;
using System.Text.Json;

namespace Pavik.LocalService.Accounts;

internal static class AccountJson
{
    /// <summary>The rules for reading requests. A request is refused if a member is missing that has no default value.</summary>
    public static readonly JsonSerializerOptions Options = new()
    {
        PropertyNameCaseInsensitive = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <exception cref="JsonException">The body does not have the data that the request needs.</exception>
    public static T Read<T>(ReadOnlySpan<byte> body) => JsonSerializer.Deserialize<T>(body, Options) ?? throw new JsonException("The body is null.");
}
