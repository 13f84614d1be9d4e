/*
 * Checks how the runtime opens bundles, loads assets from them and lets go of them again, with
 * bundles that are serialized on the spot and kept in memory or in a temporary folder. The
 * constructor points a TestRun at that folder; the tests then call Bundle, and testRun.RunFrames()
 * moves time on, which is when background loads finish and texture changes appear. Tests judge the
 * outcome by the returned objects, by testRun.LoggedTexts and by what RunAndCollectTextureChanges
 * gathers. ShowTexture puts a texture in front of a camera, and LoadedComponent is the component
 * that the templates and the scene here name.
 */
using System.Runtime.CompilerServices;

namespace Pavik.ContentBuilder.Tests;

public sealed class BundleTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so no test sees the bundle files or
    /// logged lines of another.
    /// </summary>
    private readonly TemporaryContentFolder content = new();
    private readonly TestRun testRun;

    public BundleTests()
    {
        // File.WriteAllBytes doesn't create missing folders, so the tests that write "ui/..."
        // files need this one to exist.
        Directory.CreateDirectory(content.GetBundlePath("ui"));
        testRun = new TestRun(new RuntimeOptions { ContentFolder = content.BuiltFolder });
    }

    public void Dispose()
    {
        // The run reads from the content folder, so it ends before the folder is disposed of.
        testRun.Dispose();
        content.Dispose();
    }

    [Fact]
    public void ABundleOpensFromAFileAnOffsetInAFileOrMemory()
    {
        var bytes = TestContent.SerializeBundle(AssetKinds.Text, "ui/Note.txt", "text");
        File.WriteAllBytes(content.GetBundlePath("ui/whole.bundle"), bytes);
        // The 512 bytes in front move the bundle's start to the offset that is passed to
        // Bundle.Open below.
        File.WriteAllBytes(content.GetBundlePath("ui/Inside.bundle"), [.. new byte[512], .. bytes]);
        // The paths differ in letter case from the ones written above, so the test also demands
        // that case doesn't matter when a bundle is opened.
        foreach (var bundle in (Bundle?[])[Bundle.Open("UI/Whole.bundle"), Bundle.Open(content.GetBundlePath("ui/inside.BUNDLE"), 512), Bundle.Open(bytes)])
        {
            // The name is the same for all three, so it must come from the bundle's content and
            // not from its file. It is the asset's path in lower case with a suffix.
            Assert.Equal("ui/note.txt.strova3d", bundle!.Name);
            Assert.Equal("text", bundle.Load<TextAsset>(bundle.AssetNames[0])!.Text);
        }

        Assert.Empty(testRun.LoggedTexts);
    }

    [Fact]
    public void DamagedOrMissingAssetsLoadAsNullAndLogOneLine()
    {
        var bytes = TestContent.SerializeBundle(AssetKinds.Text, "Note.txt", new byte[1000]);
        // The copy keeps the original bytes whole, because later cases cut or change them in their
        // own way.
        var flipped = (byte[])bytes.Clone();
        // XOR with 0xFF inverts all eight bits, so the byte differs from the original whatever its
        // value was.
        flipped[20] ^= 0xFF;
        File.WriteAllBytes(Path.Combine(content.BuiltFolder, "..", "secret"), bytes);
        // The cases are functions so that each one runs after the log is cleared. Where a Load
        // follows, the opening itself must succeed, since a null bundle would throw instead of
        // returning null: damage at the very end of the data is found only when the asset is
        // loaded, while the flipped byte 20 already makes Open fail. The other cases cover an
        // absent asset, an asset of another type, a malformed sound, unclosed XML and an asset
        // that no open bundle has.
        Func<object?>[] failures =
        [
            () => Bundle.Open("gone"),
            () => Bundle.Open("../secret"),
            () => Bundle.Open([]),
            () => Bundle.Open(new byte[100]),
            () => Bundle.Open(flipped),
            () => Bundle.Open(bytes[..^4])!.Load<TextAsset>("Note.txt"),
            () => Bundle.Open([.. bytes[..^3], 1, 2, 3])!.Load<TextAsset>("Note.txt"),
            () => OpenInBackground([.. bytes[..^2], 1, 2]).Load<TextAsset>("Note.txt"),
            () => Bundle.Open(bytes)!.Load<TextAsset>("Other"),
            () => Bundle.Open(bytes)!.Load<Texture>("Note.txt"),
            () => Bundle.Open(TestContent.SerializeBundle(AssetKinds.Sound, "Hit", new byte[8]))!.Load<AudioClip>("Hit"),
            () => TestContent.OpenBundle(AssetKinds.Template, "Torn", "<Object>").Load<SceneObject>("Torn"),
            () => PackedAssets.Load<Material>("Gone"),
        ];
        foreach (var fail in failures)
        {
            testRun.LoggedTexts.Clear();
            Assert.Null(fail());
            Assert.Single(testRun.LoggedTexts);
        }

        // The first load gives null, so the ?? operator runs the second one too. Two failed loads
        // of the same asset must add one line in total, not one each.
        var broken = Bundle.Open(bytes[..^4])!;
        testRun.LoggedTexts.Clear();
        Assert.Null(broken.Load<TextAsset>("Note.txt") ?? broken.Load<TextAsset>("Note.txt"));
        Assert.Single(testRun.LoggedTexts);

        // The result is there only after a frame has run. The bundle must open in spite of its
        // damaged end, so that the failure comes from the Load that the caller adds.
        Bundle OpenInBackground(byte[] damaged)
        {
            var opening = Bundle.OpenAsync(damaged);
            testRun.RunFrames();
            return opening.Result!;
        }
    }

    [Fact]
    public void AsyncLoadsFinishInTheNextFrame()
    {
        // The atlas is opened first because the template's Icon='Common/Star' is looked up in it
        // when the template loads.
        TestContent.OpenAtlas("Common", "Star");
        var opening = Bundle.OpenAsync(TestContent.SerializeBundle(AssetKinds.Template, "Ship", "<Object><LoadedComponent Icon='Common/Star'/></Object>"));
        var missing = Bundle.OpenAsync("gone");
        // Even a bundle that doesn't exist isn't reported as done at once; its failure also waits
        // for the frame.
        Assert.False(opening.IsDone || missing.IsDone);
        testRun.RunFrames();
        Assert.True(missing is { IsDone: true, Result: null });
        var loading = opening.Result!.LoadAsync<SceneObject>("Ship");
        var other = opening.Result.LoadAsync<SceneObject>("Boat");
        Assert.False(loading.IsDone || other.IsDone);
        testRun.RunFrames();
        Assert.True(other is { IsDone: true, Result: null });
        Assert.Equal("Star", loading.Result!.GetComponent<LoadedComponent>()!.Icon!.Name);
        // A plain Load after the background one returns the object that is already loaded instead
        // of building a second one.
        Assert.Same(loading.Result, opening.Result.Load<SceneObject>("Ship"));
    }

    [Fact]
    public void AssetsInUseSurviveReleasingAndUnloading()
    {
        var atlas = TestContent.OpenAtlas("Common", "Star", "Moon");
        var template = TestContent.LoadTemplate("<Object><LoadedComponent Icon='Common/Star'/></Object>");
        var clone = template.Clone();
        var icon = clone.GetComponent<LoadedComponent>()!.Icon!;
        // Only the clone's icon field and the locals lead to the sprite here, and that must be
        // enough to keep its texture as the one loaded texture.
        Bundle.ReleaseUnusedAssets();
        Assert.Same(icon.Texture, Assert.Single(LoadedObjects.Find<Texture>()));
        // Sprites are found without regard to case: "star" gives the sprite that was written as
        // "Star".
        Assert.Same(icon, atlas.Load<SpriteAtlas>("Common")!.GetSprite("star"));

        Bundle.UnloadAll();
        testRun.RunFrames();
        Assert.Same(icon, clone.GetComponent<LoadedComponent>()!.Icon);
        // The clone keeps its icon after the unloading, but the bundle object itself is spent:
        // loading from it gives null and logs the line checked next.
        Assert.Null(atlas.Load<SpriteAtlas>("Common"));
        Assert.Contains("unloaded", Assert.Single(testRun.LoggedTexts));
    }

    [Fact]
    public void ASpriteInUseOutlivesItsBundleAndIsReusedOnReload()
    {
        var icon = LoadAtlas("Star").GetSprite("Star")!;
        Bundle.UnloadAll();
        Bundle.ReleaseUnusedAssets();
        // The sprite is still referenced, so opening an equal atlas again must give back the same
        // object, not a duplicate.
        Assert.Same(icon, LoadAtlas("Star").GetSprite("Star"));
        Bundle.UnloadAll();
        // This atlas has the same name but other content, with two sprites instead of one, so the
        // old texture must not be reused for it. Reading icon here also keeps the sprite
        // referenced until this point.
        Assert.NotSame(icon.Texture, LoadAtlas("Star", "Moon").GetSprite("Star")!.Texture);

        static SpriteAtlas LoadAtlas(params string[] sprites) => TestContent.OpenAtlas("Common", sprites).Load<SpriteAtlas>("Common")!;
    }

    [Fact]
    public void AShownTextureFreesItsPixelsAndReloadsThemOnDemand()
    {
        var picture = TextureSerializer.WriteTexture(1, 1, hasMipmaps: false, repeats: false, [1, 2, 3, 4]);
        File.WriteAllBytes(content.GetBundlePath("ui/sky.bundle"), TestContent.SerializeBundle(AssetKinds.Texture, "Sky", picture));
        var texture = Bundle.Open("ui/sky.bundle")!.Load<Texture>("Sky")!;
        var shown = ShowTexture(texture);
        // Two frames give one Create in total, so the texture is uploaded once and not once per
        // frame.
        Assert.Equal([TextureChangeKind.Create], RunAndCollectTextureChanges(2));
        Assert.True(texture.IsOnlyOnGpu);
        shown.Enabled = false;
        // A hidden texture that is still referenced stays on the graphics card: no Delete comes in
        // 3700 frames, and showing it again needs no second Create.
        Assert.Empty(RunAndCollectTextureChanges(3700));
        shown.Enabled = true;
        Assert.Empty(RunAndCollectTextureChanges(1));

        // The pixels left memory after the upload, so this copy makes the texture read them from
        // the bundle file again.
        Assert.Equal([1, 2, 3, 4], new Sprite(texture, Vector2.Zero).CopyToTexture().Pixels.ToArray());
        // Writing to Pixels alone isn't enough for the test; ApplyPixelChanges follows, and one
        // Update must come out of it. Afterwards the first byte must still be 5, so the edit can't
        // be lost to another read of the file, which holds 1.
        texture.Pixels[0] = 5;
        texture.ApplyPixelChanges();
        Assert.Equal([TextureChangeKind.Update], RunAndCollectTextureChanges(2));
        Assert.Equal([5, 2, 3, 4], texture.Pixels.ToArray());
        Assert.Empty(testRun.LoggedTexts);
    }

    [Fact]
    public void PixelsThatCannotBeReadAgainAreWhite()
    {
        var picture = TextureSerializer.WriteTexture(1, 1, hasMipmaps: false, repeats: false, [1, 2, 3, 4]);
        File.WriteAllBytes(content.GetBundlePath("ui/sky.bundle"), TestContent.SerializeBundle(AssetKinds.Texture, "Sky", picture));
        var texture = Bundle.Open("ui/sky.bundle")!.Load<Texture>("Sky")!;
        ShowTexture(texture);
        // The frames let the upload happen and the pixels leave memory. Without them the deleted
        // file wouldn't be needed and the real pixels would come back.
        testRun.RunFrames(2);
        File.Delete(content.GetBundlePath("ui/sky.bundle"));
        Assert.Equal([255, 255, 255, 255], texture.Pixels.ToArray());
        // The second read gives white again but logs nothing more, as the single line below shows.
        Assert.Equal([255, 255, 255, 255], texture.Pixels.ToArray());
        Assert.Contains("Sky.xml", Assert.Single(testRun.LoggedTexts));
    }

    [Fact]
    public void HeadlessRunsKeepTexturesAndSoundsPackedUntilRead()
    {
        byte[][] pages =
        [
            TextureSerializer.WriteTexture(1, 1, hasMipmaps: false, repeats: false, [1, 2, 3, 4]),
            TextureSerializer.WriteTexture(1, 1, hasMipmaps: false, repeats: false, [5, 6, 7, 8]),
        ];
        // The second argument is the index of the page: Moon lies on page 1, which is why its
        // texture must hold 5, 6, 7, 8 and not the first page's pixels.
        var sprites = (SpriteData[])[new("Star", 0, new Rect(0, 0, 1, 1), default, 100, default), new("Moon", 1, new Rect(0, 0, 1, 1), default, 100, default)];
        var atlas = TestContent.SerializeBundle(AssetKinds.Atlas, "Sky", TextureSerializer.WriteAtlas(pages, sprites));
        // Three samples in one channel at a frequency of 3 last 3 / 3 = 1 second, the length that
        // is checked below.
        var sound = TestContent.SerializeBundle(AssetKinds.Sound, "Hit", SoundSerializer.Write([3, 5, 8], channels: 1, frequency: 3));
        foreach (var isHeadless in (bool[])[false, true])
        {
            using var other = new TestRun(new RuntimeOptions { IsHeadless = isHeadless });
            var moon = Bundle.Open(atlas)!.Load<SpriteAtlas>("Sky")!.GetSprite("Moon")!;
            // In a headless run the texture counts as not being in memory right after loading, yet
            // reading its pixels must still give them.
            Assert.Equal(isHeadless, moon.Texture.IsOnlyOnGpu);
            Assert.Equal([5, 6, 7, 8], moon.Texture.Pixels.ToArray());
            var clip = Bundle.Open(sound)!.Load<AudioClip>("Hit")!;
            Assert.Equal(1, clip.LengthSeconds);
            // Only the headless run keeps this short clip packed and so has a reader for it. In
            // the other run RentReader returns null, and ?. passes that on as the expected null.
            Assert.Equal(isHeadless ? [3, 5, 8] : null, clip.RentReader()?.Read(0, 3).ToArray());
            Assert.Equal([3, 5, 8], clip.Samples);
            Assert.Empty(other.LoggedTexts);
        }
    }

    [Fact]
    public void AnUnreferencedTextureLeavesTheGraphicsCard()
    {
        ShowForAMoment();
        Assert.Empty(RunAndCollectTextureChanges(3700));
        // Nothing refers to the texture any more, but no Delete comes until the garbage collector
        // has found that out; the next frame then reports it.
        GC.Collect();
        Assert.Equal([TextureChangeKind.Delete], RunAndCollectTextureChanges(1));

        // If this were inlined, the caller's stack frame could keep a reference to the texture,
        // and the collection would not free it.
        [MethodImpl(MethodImplOptions.NoInlining)]
        void ShowForAMoment()
        {
            var shown = ShowTexture(TestContent.OpenAtlas("Common", "Star").Load<SpriteAtlas>("Common")!.GetSprite("Star")!.Texture);
            Assert.Equal([TextureChangeKind.Create], RunAndCollectTextureChanges(2));
            shown.SceneObject.DestroyNow();
            Bundle.UnloadAll();
        }
    }

    [Fact]
    public void LoadingALongSoundAllocatesLittleMoreThanItsSamples()
    {
        var numbers = new SeededRandom(1);
        var samples = Array.ConvertAll(new short[1_000_001], _ => (short)numbers.Range(short.MinValue, short.MaxValue));
        var sound = SoundSerializer.Write(samples, channels: 1, frequency: 48_000);
        File.WriteAllBytes(content.GetBundlePath("ui/song.bundle"), TestContent.SerializeBundle(AssetKinds.Sound, "Song", sound));
        var bundle = Bundle.Open("ui/song.bundle")!;
        var before = GC.GetAllocatedBytesForCurrentThread();
        var clip = bundle.Load<AudioClip>("Song")!;
        // The samples alone take 1,000,001 * 2 = 2,000,002 bytes, so just under 200,000 bytes
        // remain for everything else. An unpacked copy of the whole sound in between would break
        // the limit. The count covers this thread's allocations only.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2_200_000);
        Assert.Equal(samples, clip.Samples);
    }

    [Fact]
    public void MusicIsUnpackedWhileItPlays()
    {
        var samples = Array.ConvertAll(new short[2_000_002], static _ => (short)Randomness.Shared.Range(short.MinValue, short.MaxValue));
        var sound = SoundSerializer.Write(samples, channels: 2, frequency: 44_100);
        File.WriteAllBytes(content.GetBundlePath("ui/song.bundle"), TestContent.SerializeBundle(AssetKinds.Sound, "Song", sound));
        var bundle = Bundle.Open("ui/song.bundle")!;
        var clip = bundle.Load<AudioClip>("Song")!;
        var reader = clip.RentReader()!;
        // Reads past the clip's end, and from positions before and after the part that the reader holds.
        foreach (var from in (int[])[0, 1_999_000, 500, 1_990_000, 700_000, 10])
            Assert.Equal([.. samples.AsSpan(from), .. samples.AsSpan(0, 300_000)], ReadSamples(reader, from, samples.Length - from + 300_000));
        clip.ReturnReader(reader);
        // A returned reader is handed out again rather than replaced by a new one.
        Assert.Same(reader, clip.RentReader());
        Assert.Equal(samples, clip.Samples);
        Assert.Empty(testRun.LoggedTexts);

        // Reads in a circle. From 1,999,000 there are 1,002 samples left, after which the position
        // is 2,000,002 % 2,000,002 = 0 and reading goes on at the start. The loop counts the
        // samples it received, not those it asked for, so a read may return fewer; one that
        // returned none would keep it running forever.
        short[] ReadSamples(SampleReader reader, int from, int count)
        {
            var heard = new List<short>(count);
            while (heard.Count < count)
                heard.AddRange(reader.Read((from + heard.Count) % samples.Length, Math.Min(1470, count - heard.Count)));
            return [.. heard];
        }
    }

    [Fact]
    public void AnAtlasInNoBundleIsRequestedByAnEvent()
    {
        var answer = TestContent.OpenAtlas("Late", "Star").Load<SpriteAtlas>("Late");
        // The handler must be in place before the template loads. It answers the unknown name
        // "Early" with the atlas called "Late", so Star can only have been found through the
        // event.
        SpriteAtlas.Wanted += (name, give) => give(name == "Early" ? answer : null);
        Assert.Equal("Star", TestContent.LoadTemplate("<Object><LoadedComponent Icon='Early/Star'/></Object>").GetComponent<LoadedComponent>()!.Icon!.Name);
    }

    [Fact]
    public void ALoadedSceneWaitsForActivationThenReplacesTheOldScene()
    {
        // Object A comes first but refers to B, so the peer can be set only once both objects
        // exist.
        TestContent.OpenBundle(AssetKinds.Scene, "Arena", "<Scene><Object Name='A'><LoadedComponent Peer='#b'/></Object><Object Name='B' Id='b'/></Scene>");
        var old = new SceneObject("old");
        var load = Runtime.Current.Scenes.LoadAsync("Arena");
        load.AllowsActivation = false;
        testRun.RunFrames(3);
        // While activation is held back, loading stops at 0.9 and stays unfinished however many
        // frames run, and the old scene's objects live on.
        Assert.Equal((false, 0.9f), (load.IsDone, load.Progress));
        Assert.True(old.IsAlive());

        load.AllowsActivation = true;
        // Allowing activation doesn't activate the scene by itself; that happens in the next
        // frame.
        Assert.False(load.IsDone);
        testRun.RunFrames();
        Assert.Equal((true, 1, "Arena"), (load.IsDone, load.Progress, Runtime.Current.Scenes.ActiveScene.Name));
        Assert.False(old.IsAlive());
        var part = Runtime.Current.Scenes.FindComponent<LoadedComponent>()!;
        // FoundObjectName is set in OnCreated of A's component, so B, which comes later in the
        // scene, must already be there to be found at that time.
        Assert.Equal(("B", "B"), (part.Peer!.Name, part.FoundObjectName));

        var missing = Runtime.Current.Scenes.LoadAsync("Nowhere");
        var another = Runtime.Current.Scenes.LoadAsync("Arena", additive: true);
        testRun.RunFrames();
        Assert.Equal((true, null), (missing.IsDone, missing.Scene));
        // The additive load brings its own A and B as two roots and leaves the first Arena as the
        // active scene.
        Assert.Equal(2, another.Scene!.RootCount);
        Assert.NotSame(another.Scene, Runtime.Current.Scenes.ActiveScene);
    }

    /// <summary>
    /// Returns the renderer so that a test can hide or destroy the picture while the camera stays.
    /// </summary>
    private static SpriteRenderer ShowTexture(Texture texture)
    {
        new SceneObject("camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -30);
        var shown = new SceneObject("picture").AddComponent<SpriteRenderer>();
        shown.Sprite = new Sprite(texture, Vector2.Zero);
        return shown;
    }

    /// <summary>
    /// Runs one frame at a time and joins their changes in order, so an empty list means that none
    /// of the frames had a change.
    /// </summary>
    private List<TextureChangeKind> RunAndCollectTextureChanges(int frames)
        => [.. Enumerable.Range(0, frames).SelectMany(_ => testRun.RunFrames().TextureChanges.Select(static change => change.Kind).ToList())];

    public sealed class LoadedComponent : Component
    {
        public Sprite? Icon;
        public SceneObject? Peer;

        /// <summary>
        /// The attribute is meant for fields, so it is aimed at the property's hidden backing
        /// field.
        /// </summary>
        [field: NotInTemplate]
        public string? FoundObjectName { get; private set; }

        /// <summary>
        /// Stays null where no active object is called "B", as in the templates of the other tests.
        /// </summary>
        protected internal override void OnCreated() => FoundObjectName = Runtime.Current.Scenes.FindActiveObject("B")?.Name;
    }
}
