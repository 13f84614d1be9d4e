using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pavik.ContentBuilder;

/// <summary>A limit for scarce items. Only the listed sources may give them to players, and all together only a certain number in a day.</summary>
/// <param name="What">What these items are called in messages.</param>
internal sealed record ScarceItemLimit(string What, int[] Of, double Most, ScarceItemSource[] Sources)
{
    private static readonly JsonSerializerOptions StrictJsonOptions = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
    };

    /// <exception cref="JsonException"/>
    public static ScarceItemLimit[] ParseAll(JsonElement limits) => limits.Deserialize<ScarceItemLimit[]>(StrictJsonOptions)!;
}
