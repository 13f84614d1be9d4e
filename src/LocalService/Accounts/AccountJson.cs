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
}
