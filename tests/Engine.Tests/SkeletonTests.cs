/*
 * Builds a small skeleton and checks where its hand ends up when clips are played, mixed, stacked
 * or advanced by hand. The constructor puts the arm at x = 1 and the hand 2 further along it. A
 * BoneFollower carries the pose of the hand to an ordinary Transform, which the tests read after
 * running frames. The clip "lift" turns the arm from 0 to 90 degrees in one second, or 1.5 degrees
 * a frame.
 */
namespace Pavik.Engine.Tests;

public sealed class SkeletonTests : IDisposable
{
    private readonly TestRun testRun = new();
    private readonly Skeleton skeleton;
    private readonly Transform hand;

    public SkeletonTests()
    {
        var texture = new Texture("texture", 4, 4);
        skeleton = new SceneObject("figure").AddComponent<Skeleton>();
        skeleton.Data = new SkeletonData
        {
            Bones =
            [
                new SkeletonBone { Name = "arm", Position = new Vector2(1, 0) },
                new SkeletonBone { Name = "hand", Parent = "arm", Position = new Vector2(2, 0) },
                new SkeletonBone { Name = "leg", Position = new Vector2(0, -1) },
            ],
            Slots =
            [
                new SkeletonSlot { Name = "arm", Bone = "arm", Sprites = [new Sprite("arm", texture, new Rect(0, 0, 4, 4))] },
                new SkeletonSlot { Name = "hand", Bone = "hand", Sprites = [new Sprite("open", texture, default), new Sprite("closed", texture, default)] },
                new SkeletonSlot { Name = "leg", Bone = "leg" },
            ],
            Skins = [new SkeletonSkin { Name = "gold", Slots = [new SkinSlot { Name = "arm", Sprites = [new Sprite("golden arm", texture, default)] }] }],
            Clips =
            [
                new SkeletonClip { Name = "lift", Bones = [new BoneTrack { Name = "arm", Rotation = Curve.Line(0, 0, 1, 90) }] },
                new SkeletonClip { Name = "lifted", Bones = [new BoneTrack { Name = "arm", Rotation = Curve.Line(0, 90, 1, 90) }] },
                new SkeletonClip
                {
                    Name = "stretch",
                    Bones = [new BoneTrack { Name = "arm", Scale = new VectorCurve("0:2,1 1:2,1") }, new BoneTrack { Name = "tail" }],
                    Slots = [new SlotTrack { Name = "hand", SpriteIndex = Curve.Line(0, 1, 1, 1) }],
                },
            ],
        };
        var follower = new SceneObject("follower", skeleton.Transform).AddComponent<BoneFollower>();
        follower.BoneName = "hand";
        hand = follower.Transform;
    }

    public void Dispose() => testRun.Dispose();

    [Fact]
    public void ObjectsFollowTheirBone()
    {
        // The follower must take over place and rotation but leave the scale alone, which the last
        // line of this test checks.
        hand.LocalScale = Vector3.Zero;
        skeleton.Transform.LocalPosition = new Vector3(10, 0, 0);
        testRun.RunFrames();
        AssertHandNear(13, 0, 0);
        skeleton.Play("lift", loops: false);
        testRun.RunFrames(30);
        // After half a second the arm stands at 45 degrees. The hand is then at 10 + 1 + 2 *
        // cos(45°) across and 2 * sin(45°) up, and both products equal the square root of 2.
        AssertHandNear(11 + MathF.Sqrt(2), MathF.Sqrt(2), 45);
        testRun.RunFrames(60);
        AssertHandNear(11, 2, 90);
        skeleton.Transform.LocalEulerAngles = new Vector3(0, 0, 90);
        testRun.RunFrames();
        // The whole figure is turned too, so the hand's offset (1, 2) becomes (-2, 1), which from
        // x = 10 gives (8, 1).
        AssertHandNear(8, 1, 180);
        Assert.Equal(Vector3.Zero, hand.LocalScale);
    }

    [Fact]
    public void FindBoneAtReturnsTheBoneSeenAtAPoint()
    {
        var texture = new Texture("parts", 400, 400);
        var parts = new SceneObject("parts").AddComponent<Skeleton>();
        parts.Data = new SkeletonData
        {
            Bones = [new SkeletonBone { Name = "hull" }, new SkeletonBone { Name = "arm", Parent = "hull", Position = new Vector2(3, 0) }],
            Slots =
            [
                new SkeletonSlot { Name = "hull", Bone = "hull", Sprites = [new Sprite("hull", texture, new Rect(0, 0, 400, 400))] },
                new SkeletonSlot { Name = "arm", Bone = "arm", Sprites = [new Sprite("arm", texture, new Rect(0, 0, 300, 100))] },
            ],
            Clips = [new SkeletonClip { Name = "lift", Bones = [new BoneTrack { Name = "arm", Rotation = Curve.Line(0, 90, 1, 90) }] }],
        };
        parts.Transform.LocalPosition = new Vector3(10, 0, 0);
        Assert.Equal([1, 2, 2, 1], FindBoneIndices(0, 1.8f, 5, -1));
        parts.Play("lift", mixSeconds: 0);
        // Index 1 is the hull and 2 the arm. The upright arm reaches only a third as far sideways
        // with its 300 x 100 sprite, so the point at 1.8 falls to the hull. No frame has run since
        // Play, so the new pose must count at once.
        Assert.Equal([1, 1, 2, 1], FindBoneIndices(0, 1.8f, 5, -1));

        int[] FindBoneIndices(params float[] places) => [.. places.Select(place => parts.FindBoneIndexAt(new Vector2(10 + place, 0)))];
    }

    [Fact]
    public void AnimationsMixOnOneTrackAndAddUpOnSeveral()
    {
        skeleton.Play("lifted");
        skeleton.Play("stretch", track: 1);
        testRun.RunFrames();
        // One track gives the rotation and the other the scale, so the hand's distance of 2 from
        // the arm is doubled and points straight up.
        AssertHandNear(1, 4, 90);
        skeleton.Stop(1, mixSeconds: 0);
        skeleton.Play("lift", mixSeconds: 0.5f);
        testRun.RunFrames(15);
        // After 0.25 of 0.5 seconds the mix is half done. The new clip has reached 22.5 degrees,
        // and the mean of 90 and 22.5 is 56.25.
        Assert.Equal(45 + 90 * 0.25f / 2, hand.EulerAngles.Z, 0.1f);

        skeleton.SceneObject.CallOnComponents(nameof(Skeleton.TurnInto), "lifted");
        testRun.RunFrames(60);
        Assert.Equal(90, hand.EulerAngles.Z, 0.1f);

        skeleton.Play("unknown");
        // The clip "stretch" has a track for a bone that does not exist. This and the unknown clip
        // must be logged, in this order, and not throw.
        Assert.Contains("'tail'", testRun.LoggedTexts[0]);
        Assert.Contains("'unknown'", testRun.LoggedTexts[1]);
    }

    [Fact]
    public void AManuallyAdvancedSkeletonIsNotAdvancedByTheEngine()
    {
        skeleton.Play("lift");
        for (var i = 0; i < 30; i++)
        {
            // Each turn advances 1/60 second by hand and also runs a frame. If the engine advanced
            // the skeleton as well, the clip would run twice as fast. Without manual calls, the 15
            // frames below add 22.5 degrees again.
            skeleton.Advance(1 / 60f);
            testRun.RunFrames();
        }

        Assert.Equal(45, hand.EulerAngles.Z, 0.1f);
        testRun.RunFrames(15);
        Assert.Equal(67.5f, hand.EulerAngles.Z, 0.1f);
    }

    [Fact]
    public void ASkeletonGraphicUsesTheTextureOfTheWornSkin()
    {
        var loaded = new Sprite("coat", new Texture("", 8, 8), new Rect(0, 0, 8, 8));
        var graphic = new SceneObject("graphic", skeleton.Transform, hasRect: true).AddComponent<SkeletonGraphic>();
        // This skin is not part of the skeleton's Data and brings its own texture, which the
        // graphic must use after the next frame.
        skeleton.ApplySkin(new SkeletonSkin { Slots = [new SkinSlot { Name = "arm", Sprites = [loaded] }] });
        testRun.RunFrames();
        Assert.Equal(loaded.Texture, graphic.MainTexture);
    }

    private void AssertHandNear(float x, float y, float angle)
    {
        // One frame of "lift" moves the hand by about 0.05, so a tolerance of 0.02 reveals a clip
        // that is one frame off.
        Assert.True(Vector3.Distance(new Vector3(x, y, 0), hand.Position) < 0.02f, $"expected ({x}, {y}), got {hand.Position}");
        Assert.Equal(angle, hand.EulerAngles.Z, 0.1f);
    }
}
