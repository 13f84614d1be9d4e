/*
 * Checks the lenient JSON reader and the writer, both as untyped trees and as objects filled
 * through their fields. Most cases go through ToObject and back through ToJson, so a difference
 * can come from either side. Input that can't be read gives null, while a value that doesn't fit
 * its field throws.
 */
using Ferrox.Tools;

namespace Pavik.Game.Tests;

public sealed class JsonTests
{
    /// <summary>
    /// A null in the second column means that the text comes back unchanged, and "none" means that
    /// nothing was read. A repeated key keeps its first place but takes the last value. Nulls
    /// vanish from arrays yet stay in objects, and a missing closing brace is forgiven after a
    /// complete value. Numbers are written with at most 15 significant digits.
    /// </summary>
    [Theory]
    [InlineData("""{"a":1,"b":"x","c":true,"d":null,"e":[1,2],"f":{"g":2}}""", null)]
    [InlineData("""{ a : 1 , "b":TRUE, "c":tx, "d":true ,"a":2}""", """{"a":2,"b":true,"c":false,"d":false}""")]
    [InlineData("[1,null,2]", "[1,2]")]
    [InlineData("""{"a":{},"b":[],"c":[[],{}]}""", null)]
    [InlineData("""{"a":1""", """{"a":1}""")]
    [InlineData("""{"a":}""", """{"a":null}""")]
    [InlineData("{\"a\":\"x\r\n y\",\r\n \"b\":\t3}", """{"a":"xy","b":3}""")]
    [InlineData("[0.00001,0.0001,1e14,1e15,-2.50,123456789012345678]", "[1E-05,0.0001,100000000000000,1E+15,-2.5,1.23456789012346E+17]")]
    [InlineData("""{"a":"x\"y"}""", "none")]
    [InlineData("""{"a":""", "none")]
    [InlineData("""{"a":12x}""", "none")]
    [InlineData("[1}", "none")]
    [InlineData("3", "none")]
    [InlineData("", "none")]
    public void DocumentsAreReadLeniently(string text, string? written)
        => Assert.Equal(written ?? text, Json.ToObject(text) is { } root ? Json.ToJson(root) : "none");

    /// <summary>
    /// A reader that recursed without a limit would overflow the stack here, which .NET can't
    /// catch, so the whole test run would end.
    /// </summary>
    [Fact]
    public void DeepNestingFailsInsteadOfEndingTheProgram() => Assert.Null(Json.ToObject(new string('[', 1_000_000)));

    [Fact]
    public void ObjectsAreWrittenAndReadByTheirFields()
    {
        var sample = new Sample
        {
            Name = "星 \"é\" \\n",
            Small = 0.1f,
            Large = 1e7f,
            Precise = 1 / 3.0,
            Missing = null,
            Numbers = { [1] = "x", [-2] = "y" },
            Inner = [new Base { Inherited = 5 }],
        };
        var text = Json.ToJson(sample);
        // Quotes inside a text are written as the character U+E022, shown here as a question mark,
        // while the backslash stays single. Inherited fields follow those of the class itself, and
        // integer keys have no quotes.
        Assert.Equal(
            """{"Name":"星 ?é? \n","Small":0.1,"Large":1E+07,"Precise":0.333333333333333,"Missing":null"""
                + ""","Numbers":{1:"x",-2:"y"},"Inner":[{"Inherited":5}],"Inherited":0}""",
            text.Replace('\uE022', '?'));

        var read = Json.ToObject<Sample>(text)!;
        // Reading turns U+E022 back into quotes, so the name matches exactly.
        Assert.Equal((sample.Name, 0.1f, 1e7f, null, "y", 5), (read.Name, read.Small, read.Large, read.Missing, read.Numbers[-2], read.Inner[0].Inherited));
    }

    [Fact]
    public void NumbersAndTextsAreConvertedIntoEachOther()
    {
        var read = Json.ToObject<Sample>("""{"Name":5,"Inherited":"7","Unknown":1,"Small":null}""")!;
        // Unknown names are skipped, and null leaves the number field at its initial 2.
        Assert.Equal(("5", 7, 2), (read.Name, read.Inherited, read.Small));
        // An integer field accepts 5.0 because nothing is lost, but 5.5 is refused and not
        // rounded.
        Assert.Equal(5, Json.ToObject<Base>("""{"Inherited":5.0}""")!.Inherited);
        Assert.Throws<FormatException>(() => Json.ToObject<Base>("""{"Inherited":5.5}"""));
        Assert.Equal([1, 2], Json.ToObject<int[]>("[1,null,2]")!);
    }

    private class Base
    {
        public int Inherited;
    }

    private sealed class Sample : Base
    {
        public string? Name;
        /// <summary>
        /// The initial value differs from 0 to show whether a null in the text overwrites it.
        /// </summary>
        public float Small = 2;
        public float Large;
        public double Precise;
        public string? Missing;
        public Dictionary<int, string> Numbers = [];
        public List<Base> Inner = [];
    }
}
