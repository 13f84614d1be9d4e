/*
 * Checks how JsonFieldSerializer reads JSON into the fields of objects and writes it back. The
 * private classes at the end are the data: Row has a field for each supported kind of value, Part
 * is nested in it, and Chain refers to itself. Mistakes in the JSON either throw a JsonException
 * or, if a callback is passed, are reported to it and skipped.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pavik.Engine.Tests;

public sealed class JsonFieldSerializerTests
{
    /// <summary>
    /// The members stand in the order in which Row declares its fields, because the text is
    /// compared as a whole. The uid is 2^53 + 1, which a double cannot hold, so it would change if
    /// it were read as one. The key "5" before "2" shows that the order of a dictionary is kept.
    /// </summary>
    private const string RowJson = """{"id":7,"Name":"星　\"é\"\\\n😀","rate":0.1,"uid":9007199254740993,"on":true,"kind":2,"kinds":[1,2]"""
        + ""","place":{"x":1,"y":-2.5,"z":0},"size":{"x":3,"y":4},"part":{"id":1,"Title":"a"}"""
        + ""","parts":[{"id":2,"Title":""},{"id":3,"Title":"b"}],"versions":{"save":3,"mail":4},"prices":{"5":0.5,"2":1}}""";

    /// <summary>
    /// Enums are stored as numbers, so 2 in the data is Second. The base type is byte to cover an
    /// enum that is not an int.
    /// </summary>
    private enum Kind : byte
    {
        None,
        First,
        Second,
    }

    [Fact]
    public void JsonIsWrittenBackExactlyAsRead() => Assert.Equal(RowJson, JsonFieldSerializer.Write(JsonFieldSerializer.Read<Row>(RowJson)!));

    [Fact]
    public void MissingMembersKeepTheirDefaultsAndUnknownOnesAreIgnored()
    {
        // A number may be given as text, and a fraction is cut off for a whole number, so 3.7
        // gives 3. Null leaves "unnamed" in place, "name" does not match Name, and the ignored
        // field stays 0. In a list, however, null remains an element.
        var row = JsonFieldSerializer.Read<Row>("""
            { // a comment
              "rate": 2, "nobody": { "knows": [1, {"this": null}] }, "id": "12", "uid": 3.7, "Name": null, "parts": [null], "name": "other", "secret": 5, }
            """)!;
        Assert.Equal((12, "unnamed", 2f, 3L, true, 0), (row.id, row.Name, row.rate, row.uid, row.on, row.secret));
        Assert.Equal([null], row.parts);
        Assert.Null(row.kinds);
    }

    /// <summary>
    /// Fields of the base class come first. Next is written as a bare {} without members, since
    /// filling in a further Chain each time would never end.
    /// </summary>
    [Theory]
    [InlineData(false, """{"id":0,"Title":"","Next":{},"Numbers":[],"Names":{}}""")]
    [InlineData(true, """{"id":0,"Title":null,"Next":null,"Numbers":null,"Names":null}""")]
    public void NullFieldsAreWrittenAsEmptyValuesOrAsNull(bool keepNulls, string expected)
        => Assert.Equal(expected, JsonFieldSerializer.Write(new Chain(), keepNulls));

    [Theory]
    [InlineData("""{"id":}""", "")]
    [InlineData("""{"id":[1]}""", "A number was expected at byte 6, not '['")]
    [InlineData("""{"Name":5}""", "A text was expected at byte 8, not '5'")]
    [InlineData("""{"parts":{}}""", "A list was expected")]
    [InlineData("", "")]
    [InlineData("""{"Name":"\ud800"}""", "The text at byte 8 has an invalid character")]
    [InlineData("""{"\ud800":1}""", "The text at byte 1 has an invalid character")]
    [InlineData("""{"versions":{"a\ud800":1}}""", "The text at byte 13 has an invalid character")]
    public void InvalidJsonThrowsAnExceptionWithTheReason(string text, string message)
        => Assert.StartsWith(message, Assert.ThrowsAny<JsonException>(() => JsonFieldSerializer.Read<Row>(text)).Message);

    [Fact]
    public void ValuesOfTheWrongTypeCanBeSkippedAndReported()
    {
        var told = new List<string>();
        // Six values are wrong: id, Name, the first part, the Title of the second, the version "a"
        // and kinds. Each is skipped with all that it contains, so reading goes on behind it. A
        // skipped list element leaves null, which keeps the others at their index.
        var row = JsonFieldSerializer.Read<Row>(
            """{"id":[1,{"a":2}],"Name":5,"rate":2,"parts":[7,{"id":3,"Title":"\ud800"}],"versions":{"a":{},"b":2},"kinds":2}"""u8,
            told.Add)!;
        Assert.Equal((0, "unnamed", 2f, null, 3, 2), (row.id, row.Name, row.rate, row.parts![0], row.parts[1]!.id, row.versions!["b"]));
        Assert.Equal(6, told.Count);
        Assert.Equal("A number was expected at byte 6, not '['", told[0]);
        // Broken syntax throws even with a callback, because the reader cannot tell where to go
        // on. It is not reported either, so the count stays at 6.
        Assert.ThrowsAny<JsonException>(() => JsonFieldSerializer.Read<Row>("""{"parts":[{"id":}]}"""u8, told.Add));
        Assert.ThrowsAny<JsonException>(() => JsonFieldSerializer.Read<Row>("""{"id":"x"}"""));
        Assert.Equal(6, told.Count);
    }

#pragma warning disable CS0649 // The reader fills these fields, whose names are spelled as in the data.
    private class Part
    {
        public int id;
        public string? Title;
    }

    private sealed class Chain : Part
    {
        public Chain? Next;
        public int[]? Numbers;
        public Dictionary<string, string>? Names;
    }

    private sealed class Row
    {
        public int id;
        public string Name = "unnamed";
        public float rate;
        public long uid;
        public bool on = true;
        public Kind kind;
        public Kind[]? kinds;
        public Vector3 place;
        public Vector2 size;
        public Part? part;
        public List<Part?>? parts;
        public Dictionary<string, int>? versions;
        /// <summary>
        /// Has number keys, which JSON can only hold as text.
        /// </summary>
        public OrderedDictionary<int, float>? prices;
        [JsonIgnore]
        public int secret;
        /// <summary>
        /// Delegates and components are left out when writing: RowJson has no member for this field
        /// or the next.
        /// </summary>
        public Action? Changed;
        public Component? Owner;
    }
#pragma warning restore CS0649
}
