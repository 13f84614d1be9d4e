/*
 * Reads the two sound tables straight from their bundles and loads the clip behind each path.
 * MyAudioInfo holds one JSON object per line and its clips come through PackedAssets, while
 * AudioConfig is a single JSON document whose clips have a bundle each. At the end the paths of
 * both tables are compared together, so no clip may serve two rows.
 */
using System.Text.Json;

namespace Pavik.Game.Tests;

public sealed class SoundTableTests : IDisposable
{
    // A sound must stay 3 dB below the loudest possible one, so that there is room for other sounds.
    private const int MaxPeak = (int)(0.708f * short.MaxValue);

    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EverySoundOfTheTablesHasAClipOfItsOwn()
    {
        var lines = ReadText("data/l_config1/MyAudioInfo.txt", "MyAudioInfo").Split("\r\n", StringSplitOptions.RemoveEmptyEntries);
        var effects = lines.Select(ReadSoundPath).ToList();
        Assert.All(effects, static path =>
        {
            var clip = PackedAssets.Load<AudioClip>(path);
            Assert.True(clip?.LengthSeconds > 0, path);
            // The cast to int comes first because Math.Abs throws for the lowest short. The lower
            // bound 1 refuses a silent clip, and the upper one is 23199 of 32767.
            Assert.InRange(clip.Samples.Max(static sample => Math.Abs((int)sample)), 1, MaxPeak);
        });

        var sounds = JsonDocument.Parse(ReadText("data/config", "AudioConfig")).RootElement.GetProperty("Datas").EnumerateArray()
            .Select(row => ReadSoundPath(row.GetRawText())).ToList();
        Assert.All(sounds, path => Assert.True(Bundle.Open($"{path}.strova3d")?.LoadAll<AudioClip>()[0].LengthSeconds > 0, path));
        Assert.Distinct(effects.Concat(sounds));
        Assert.Empty(game.Errors);
    }

    private static string ReadText(string bundle, string name) => Bundle.Open($"{bundle}.strova3d")!.Load<TextAsset>(name)!.Text;

    private static string ReadSoundPath(string row) => JsonDocument.Parse(row).RootElement.GetProperty("ResPath").GetString()!;
}
