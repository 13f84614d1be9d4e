/*
 * Takes a DataRegister through adding, setting, saving as JSON and loading again.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class DataRegisterTests
{
    [Fact]
    public void ValuesAreKeptSavedAndReadAgain()
    {
        var register = new DataRegister([new("coins", 1), new("level", 3), new("coins", 5)]);
        register.AddData("debt", -2);
        register.AddData("coins", 1);
        register.SetData("seen", 0);
        register.SetData(null, 9);
        register.InitDictionary(null);
        // The later duplicate wins, so coins are 5 + 1 = 6. A stored 0 hides the default, and null
        // as key or list changes nothing.
        Assert.Equal((6, 0, 7), (register.GetValue("coins", 7), register.GetValue("seen", 7), register.GetValue("none", 7)));

        var saved = JsonFieldSerializer.Write(register.ToArray());
        Assert.Equal("""[{"n":"coins","v":6},{"n":"level","v":3},{"n":"debt","v":-2}]""", saved);
        register.InitDictionary(JsonFieldSerializer.Read<List<stringIntKV>>(saved));
        // Zero values are not saved, so after loading "seen" falls back to the default 7.
        Assert.Equal((6, 7), (register.GetValue("coins", 7), register.GetValue("seen", 7)));
        register.InitDictionary([]);
        Assert.Empty(register.ToArray());
    }
}
