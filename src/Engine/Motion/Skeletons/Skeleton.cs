namespace Pavik.Engine;

/// <summary>
/// A figure made of pictures on bones. Components on its object or below use it: SkeletonRenderer and SkeletonGraphic draw it,
/// and BoneFollower moves an object along with a bone.
/// </summary>
public sealed class Skeleton : Component, IAnimated
{
    private const float DefaultMixSeconds = 0.15f;
    private const float SlowMixSeconds = 0.8f;

    private static readonly SkeletonData NoData = new();

    [TemplateField] private SkeletonData? data;
    [TemplateField] private string skinName = "";
    private readonly List<SkeletonClipPlayback> playingClips = [];
    private SkeletonPose? pose;
    private int nextAutoUpdateFrame;

    public SkeletonData? Data
    {
        get => data;
        set
        {
            data = value;
            pose = null;
            playingClips.Clear();
            if (IsRunning)
                PlayInitialClip();
        }
    }

    /// <summary>The name of the skin that the figure wears; empty for the slots' own sprites.</summary>
    public string SkinName
    {
        get => skinName;
        set
        {
            skinName = value;
            Pose.ApplySkin(FindSkin());
        }
    }

    /// <summary>A texture that replaces that of all sprites; the sprites must have the same places in it.</summary>
    public Texture? SkinTexture { get; set; }

    /// <summary>The animation that the figure begins each time it is shown, and repeats; empty to rest.</summary>
    [field: TemplateField]
    public string InitialClipName { get; set; } = "";

    /// <summary>A colour by which all colours of the figure are multiplied.</summary>
    [field: TemplateField]
    public Color Color { get; set; } = Color.White;

    /// <summary>How fast the animations run.</summary>
    [field: TemplateField]
    public float Speed { get; set; } = 1;

    /// <summary>Whether the animations run on real time, also while the game is paused.</summary>
    [field: TemplateField]
    public bool UsesUnscaledTime { get; set; }

    int IAnimated.ListIndex { get; set; }

    internal SkeletonPose Pose => pose ??= new SkeletonPose((data ?? NoData).Layout, FindSkin());

    /// <summary>Gives the figure a skin that is not in its data, such as pictures that were loaded separately.</summary>
    public void ApplySkin(SkeletonSkin worn) => Pose.ApplySkin(worn);

    /// <summary>Plays an animation in place of the last one on the same track. Animations on different tracks play together.</summary>
    /// <param name="mixSeconds">How many seconds it takes to change from the last animation to the new one.</param>
    public void Play(string clip, int track = 0, bool loops = true, float mixSeconds = DefaultMixSeconds)
    {
        if (Pose.Layout.FindClip(clip) is not { } found)
        {
            Log.Warning($"{this} has no animation '{clip}' to play.");
            return;
        }

        var next = new SkeletonClipPlayback(track, found, loops);
        if (Stop(track, mixSeconds) && mixSeconds > 0)
        {
            next.Weight = 0;
            next.WeightPerSecond = 1 / mixSeconds;
        }

        playingClips.Add(next);
        UpdatePose(0);
    }

    /// <summary>Changes slowly to another animation. Events of animation clips call this method by its name; they can pass only one argument.</summary>
    public void TurnInto(string clip) => Play(clip, mixSeconds: SlowMixSeconds);

    /// <summary>Lets the animation of a track go back to rest; false when there was none.</summary>
    public bool Stop(int track = 0, float mixSeconds = DefaultMixSeconds)
    {
        var found = false;
        for (var i = playingClips.Count - 1; i >= 0; i--)
        {
            if (playingClips[i].TrackNumber != track)
                continue;
            found = true;
            if (mixSeconds > 0)
                playingClips[i].WeightPerSecond = -1 / mixSeconds;
            else
                playingClips.RemoveAt(i);
        }

        return found;
    }

    /// <summary>Advances the figure by hand; the engine then does not advance it as well.</summary>
    public void Advance(float seconds)
    {
        nextAutoUpdateFrame = Time.FrameNumber + 2;
        UpdatePose(seconds);
    }

    /// <summary>Covers the pictures of all slots with a colour. Its alpha tells how strongly, so (1, 1, 1, 0) shows the pictures as they are.</summary>
    public void SetHitColor(Color color) => Pose.HitColors.AsSpan().Fill(color);

    /// <summary>Covers only the pictures on one bone with a colour, or also those on the bones below it.</summary>
    public void SetHitColor(Color color, string bone, bool withBonesBelow = false)
    {
        var layout = Pose.Layout;
        var wanted = layout.FindBoneIndex(bone);
        if (wanted < 0)
            return;
        for (var i = 0; i < layout.SlotBoneIndices.Length; i++)
        {
            var at = layout.SlotBoneIndices[i][0];
            while (withBonesBelow && at > wanted)
                at = layout.ParentBoneIndices[at];
            if (at == wanted)
                Pose.HitColors[i] = color;
        }
    }

    /// <summary>Covers only the pictures on the bone of that number with a colour.</summary>
    public void SetHitColor(Color color, int bone)
    {
        var slotBones = Pose.Layout.SlotBoneIndices;
        for (var i = 0; i < slotBones.Length; i++)
            if (slotBones[i][0] == bone)
                Pose.HitColors[i] = color;
    }

    /// <summary>The number of the bone whose picture is seen at a place in the world, or lies nearest to it.</summary>
    public int FindBoneIndexAt(Vector2 place)
    {
        var pose = Pose;
        var point = Transform.ToLocalPoint(new Vector3(place, 0)).AsVector2();
        var (bone, nearest) = (0, float.PositiveInfinity);
        for (var slot = pose.Slots.Length - 1; slot >= 0; slot--)
        {
            if (pose.GetSprite(slot) is not { } sprite || pose.Slots[slot].Color.A <= 0)
                continue;
            var distance = SlotQuad.GetDistanceToSprite(pose, slot, sprite, point);
            if (distance < nearest)
                (bone, nearest) = (pose.Layout.SlotBoneIndices[slot][0], distance);
        }

        return bone;
    }

    internal static Skeleton? FindInParents(Component user)
    {
        var found = user.GetComponentInParent<Skeleton>(includeInactive: true);
        if (found is null)
            Log.Warning($"{user} does nothing, because neither its object nor one above it has a skeleton.");
        return found;
    }

    internal override void RegisterWithEngine()
    {
        Runtime.Current.MotionSystem.Skeletons.Add(this);
        PlayInitialClip();
    }

    internal override void UnregisterFromEngine() => Runtime.Current.MotionSystem.Skeletons.Remove(this);

    // After a call of Advance, the engine leaves out this frame and the next one, because Advance may have been called after this frame's motion.
    void IAnimated.RunFrame(Clock clock)
    {
        if (clock.FrameNumber >= nextAutoUpdateFrame)
            UpdatePose(UsesUnscaledTime ? clock.UnscaledDelta : clock.Delta);
    }

    private void PlayInitialClip()
    {
        if (data is null || InitialClipName.Length == 0)
            return;
        playingClips.Clear();
        Play(InitialClipName);
    }

    private SkeletonSkin? FindSkin()
    {
        if (data is null || skinName.Length == 0)
            return null;
        var found = data.Skins.Find(candidate => candidate.Name == skinName);
        if (found is null)
            Log.Warning($"{this} has no skin '{skinName}', so it keeps its usual sprites.");
        return found;
    }

    private void UpdatePose(float seconds)
    {
        Pose.ResetToRestPose();
        for (var i = 0; i < playingClips.Count; i++)
        {
            if (playingClips[i].Advance(seconds * Speed))
                playingClips[i].Apply(Pose);
            else
                playingClips.RemoveAt(i--);
        }

        Pose.UpdateBoneMatrices();
    }
}
