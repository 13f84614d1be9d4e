using System.Text.Json;

namespace Pavik.Game.Tests;

public sealed class SoundTableTests : IDisposable
{
    private readonly GameRun run = GameRun.WithContent();

    public void Dispose() => run.Dispose();

    [Fact]
    public void EverySoundOfTheTablesHasAClipOfItsOwn()
    {
        var effects = Read("data/l_config1/MyAudioInfo.txt", "MyAudioInfo").Split("\r\n", StringSplitOptions.RemoveEmptyEntries).Select(PathIn).ToList();
        Assert.All(effects, path => Assert.True(PackedAssets.Load<AudioClip>(path)?.Length > 0, path));

        var sounds = JsonDocument.Parse(Read("data/config", "AudioConfig")).RootElement.GetProperty("Datas").EnumerateArray().Select(row => PathIn(row.GetRawText())).ToList();
        Assert.All(sounds, path => Assert.True(Bundle.Open($"{path}.strova3d")?.LoadAll<AudioClip>()[0].Length > 0, path));
        Assert.Distinct(effects.Concat(sounds));
        Assert.Empty(run.Errors);
    }

    private static string Read(string bundle, string name) => Bundle.Open($"{bundle}.strova3d")!.Load<TextAsset>(name)!.Text;

    private static string PathIn(string row) => JsonDocument.Parse(row).RootElement.GetProperty("ResPath").GetString()!;
}
