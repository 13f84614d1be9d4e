/*
 * Plays animation clips on a small tree, root/body/part, and reads the result from the transforms
 * or from the Sample component. Players and animators sit on the root and find their targets by
 * path and name, so the strings in the tests must match the scene objects and the members of
 * Sample. Time passes only in RunFrames, where 60 frames make one second, so a clip of one second
 * is halfway after 30. Play and SetTrigger must show the first pose at once, before any frame.
 */
namespace Pavik.Engine.Tests;

public sealed class ClipTests : IDisposable
{
    private readonly TestRun testRun = new();
    private readonly SceneObject root = new("root");
    private readonly Transform animatedPart;
    private readonly Sample sample;

    public ClipTests()
    {
        animatedPart = new SceneObject("part", new SceneObject("body", root.Transform).Transform).Transform;
        sample = animatedPart.SceneObject.AddComponent<Sample>();
    }

    public void Dispose() => testRun.Dispose();

    [Fact]
    public void AClipPlayerThatFollowsTheClockStartsAtTheClocksTime()
    {
        // Lets the clock run ahead by half a second, since a player that ignored it would start at
        // 0.
        testRun.RunFrames(30);
        var player = root.AddComponent<ClipPlayer>();
        // The player stays off until it is set up, because switching it on is what starts it here.
        player.Enabled = false;
        player.IsSyncedToClock = true;
        // The curve's value equals its time, so the position shows directly at which second the
        // clip is. This holds only while the clock is below the clip's two seconds.
        player.Clips = [new AnimationClip { Wrap = WrapMode.Loop, Tracks = [new ClipTrack { Property = "Position.X", Keys = new VectorCurve("0:0 2:2") }] }];
        player.Enabled = true;
        Assert.Equal(Time.ScaledSeconds, root.Transform.LocalPosition.X, 0.01f);
        testRun.RunFrames(6);
        Assert.Equal(Time.ScaledSeconds, root.Transform.LocalPosition.X, 0.01f);
    }

    [Theory]
    [InlineData("", "Position", "0:0,0,0 1:4,6,8", "<2, 3, 4>")]
    [InlineData("", "Position.Y", "0:0 1:4", "<1, 2, 1>")]
    [InlineData("", "Scale", "0:1 1:3", "<2, 2, 2>")]
    [InlineData("", "Scale", "0:1,3 1:3,5", "<2, 4, 1>")]
    [InlineData("", "Rotation", "0:0,0,0 1:0,0,90", "45")]
    [InlineData("", "Active", "0:1 0.5:0 steps", "False")]
    [InlineData("Sample", "Number", "0:0 1:5", "2.5")]
    [InlineData("Sample", "Hidden", "0:0 1:6", "3")]
    [InlineData("Sample", "Told", "0:0 1:5", "2.5 told")]
    [InlineData("Sample", "Tint", "0:black 1:white", "#808080FF")]
    [InlineData("Sample", "Tint.A", "0:1 1:0.5", "#FFFFFFBF")]
    [InlineData("Sample", "Shown", "0:0 0.5:1 steps", "second")]
    [InlineData("Sample", "Enabled", "0:1 0.5:0 steps", "off")]
    public void AClipTrackAnimatesItsNamedProperty(string component, string property, string keys, string expected)
    {
        // Starting from ones shows which axes a track leaves alone: "Position.Y" changes only the
        // middle one. Likewise, a scale with one number sets all three axes, and one with two
        // numbers keeps Z at 1.
        animatedPart.LocalPosition = Vector3.One;
        var texture = new Texture("texture", 1, 1);
        Play(new AnimationClip
        {
            Tracks =
            [
                new ClipTrack
                {
                    // An empty component name means the scene object itself. For "Shown", the keys
                    // are indices into Sprites, so the step to 1 at 0.5 s picks "second".
                    Object = "body/part", Component = component, Property = property, Keys = new VectorCurve(keys),
                    Sprites = property == "Shown" ? [new Sprite("first", texture, default), new Sprite("second", texture, default)] : [],
                },
            ],
        });
        // Half a second is the middle of the curves: alpha from 1 to 0.5 gives 0.75, which is BF
        // in hexadecimal. Tracks with "steps" do not blend, but take the new value at their key at
        // 0.5 s.
        testRun.RunFrames(30);
        Assert.Equal(expected, property switch
        {
            "Position" or "Position.Y" => animatedPart.LocalPosition.ToString("0"),
            "Scale" => animatedPart.LocalScale.ToString("0"),
            "Rotation" => animatedPart.LocalEulerAngles.Z.ToString("0"),
            "Active" => animatedPart.SceneObject.ActiveSelf.ToString(),
            "Number" => sample.Number.ToString("0.0"),
            "Hidden" => sample.ReadHidden().ToString(),
            "Told" => $"{sample.Told:0.0} {sample.Note}",
            "Shown" => sample.Shown!.Name,
            "Enabled" => sample.Enabled ? "on" : "off",
            _ => sample.Tint.ToString(),
        });
        // Wrong names are reported in the log, so an empty log shows that the track found its
        // target.
        Assert.Empty(testRun.LoggedTexts);
    }

    [Fact]
    public void AClipPlayerPlaysBackwardsAndKeepsItsPoseWhenDisabled()
    {
        var player = Play(CreateClip("first", 0, 10), CreateClip("second", 10, 20));
        testRun.RunFrames(6);
        Assert.Equal(1, animatedPart.LocalPosition.X, 0.01f);
        // Switching the player off keeps the pose at 1, but switching it on again starts the clip
        // from 0 and does not resume it.
        player.Enabled = false;
        testRun.RunFrames(6);
        Assert.Equal(1, animatedPart.LocalPosition.X, 0.01f);
        player.Enabled = true;
        Assert.Equal(0, animatedPart.LocalPosition.X);

        var second = player.FindState("second")!;
        // To play backwards, the state must begin at its end. At speed -2, 15 frames take it back
        // by 0.25 * 2 = 0.5 s, from 20 to 15.
        second.Time = second.Length;
        second.Speed = -2;
        player.Play("second");
        Assert.Equal(20, animatedPart.LocalPosition.X);
        testRun.RunFrames(15);
        Assert.Equal(15, animatedPart.LocalPosition.X, 0.01f);
        Assert.True(player.IsPlaying);
        // After 30 frames the clip would be just at its start. The 31st takes it beyond, where it
        // must stop at exactly 10 and no longer count as playing.
        testRun.RunFrames(16);
        Assert.Equal(10, animatedPart.LocalPosition.X);
        Assert.False(player.IsPlaying);

        player.Play();
        testRun.RunFrames(6);
        // Play on a clip that is already playing does not restart it, so the position stays at 1.
        // Only Stop rewinds it.
        player.Play();
        Assert.Equal(1, animatedPart.LocalPosition.X, 0.01f);
        player.Stop();
        player.Play();
        Assert.Equal(0, animatedPart.LocalPosition.X);
    }

    [Fact]
    public void ClipEventsFireOncePerLoopAndMissingObjectsAreSkipped()
    {
        var clip = CreateClip("clip", 0, 1);
        clip.Wrap = WrapMode.Loop;
        // No object has this path. The track must not disturb the rest of the clip, and is logged
        // once, not in each of the 150 frames.
        clip.Tracks.Add(new ClipTrack { Object = "body/lost", Property = "Scale" });
        clip.Events = [new ClipEvent { Time = 0, MethodName = "Tell", Argument = "a" }, new ClipEvent { Time = 0.5f, MethodName = "Tell", Argument = "b" }];
        // The events call Tell by its name on the player's own scene object, so this component has
        // to be on the root.
        var told = root.AddComponent<Sample>();
        Play(clip);
        testRun.RunFrames(150);
        // In 2.5 s, "a" fires at 0, 1 and 2 s and "b" at 0.5 and 1.5 s. The "b" at 2.5 s, where
        // the run ends, is not expected yet.
        Assert.Equal("ababa", told.Note);
        Assert.Contains("body/lost", Assert.Single(testRun.LoggedTexts));
    }

    /// <summary>
    /// Only the names in Triggers start the state. The name of a state, an unknown name or an empty
    /// one changes nothing, and idle goes on at 0.
    /// </summary>
    [Theory]
    [InlineData("Enter_1", 10)]
    [InlineData("Enter_2", 10)]
    [InlineData("idle", 0)]
    [InlineData("unknown", 0)]
    [InlineData("", 0)]
    public void AnAnimatorTriggerStartsItsState(string trigger, float x)
    {
        var animator = root.AddComponent<Animator>();
        animator.Data = new AnimatorStates
        {
            States =
            [
                new AnimatorState { Name = "idle", Clip = CreateClip("idle", 0, 0) },
                new AnimatorState { Name = "enter", Clip = CreateClip("enter", 10, 20), Triggers = ["Enter_1", "Enter_2"], Next = "idle" },
            ],
        };
        animator.Play("idle");
        animator.SetTrigger(trigger);
        Assert.Equal(x, animatedPart.LocalPosition.X);
        // The state "enter" lasts 60 frames, and one more takes it over its end, so that Next
        // leads back to idle.
        testRun.RunFrames(61);
        Assert.Equal("idle", animator.CurrentStateName);
        Assert.Equal(0, animatedPart.LocalPosition.X);
    }

    /// <summary>
    /// Each clip lasts one second, so X is from + (to - from) * seconds.
    /// </summary>
    private static AnimationClip CreateClip(string name, float from, float to) => new()
    {
        Name = name,
        Tracks = [new ClipTrack { Object = "body/part", Property = "Position", Keys = new VectorCurve($"0:{from},0,0 1:{to},0,0") }],
    };

    private ClipPlayer Play(params List<AnimationClip> clips)
    {
        var player = root.AddComponent<ClipPlayer>();
        player.Clips = clips;
        player.Play();
        return player;
    }

    public sealed class Sample : Component
    {
        public float Number;
        public Color Tint = Color.White;
        public Sprite? Shown;
        /// <summary>
        /// Both the setter of Told and the method Tell write here, so a test can see that they were
        /// called.
        /// </summary>
        [NotInTemplate] public string Note = "";
        /// <summary>
        /// It is private to show that a track named "Hidden" reaches such a field too; the tests
        /// read it by ReadHidden.
        /// </summary>
        [TemplateField] private int hidden = 1;

        public float Told
        {
            get;
            set
            {
                field = value;
                // This side effect shows that a track goes through the setter and does not write
                // the backing field directly.
                Note = "told";
            }
        }

        public int ReadHidden() => hidden;

        public void Tell(string text) => Note += text;
    }
}
