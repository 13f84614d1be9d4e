using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pavik.ContentBuilder;

/// <summary>A limit for scarce items. Only the listed sources may give these items to players, and all sources together no more than a certain number in a day.</summary>
/// <param name="What">What these items are called in messages.</param>
internal sealed record SourceLimit(string What, int[] Of, double Most, LimitedSource[] Sources)
{
    private static readonly JsonSerializerOptions Strictly = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
    };

    /// <exception cref="JsonException"/>
    public static SourceLimit[] ReadAll(JsonElement limits) => limits.Deserialize<SourceLimit[]>(Strictly)!;
}
