using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pavik.ContentBuilder;

/// <summary>Rows of a table that others may give only as one of the sources listed here, which together bring no more than so much a day.</summary>
/// <param name="What">These rows, as a person says it.</param>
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
