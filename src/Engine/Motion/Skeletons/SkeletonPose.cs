namespace Pavik.Engine;

/// <summary>The present pose of one figure.</summary>
internal sealed class SkeletonPose
{
    private const float DegreesToRadians = MathF.PI / 180;

    private readonly BonePose[] bones;
    private readonly SlotPose[] slots;
    private readonly List<Sprite>[] sprites;

    public SkeletonPose(SkeletonLayout layout, SkeletonSkin? skin)
    {
        Layout = layout;
        bones = new BonePose[layout.Bones.Length];
        slots = new SlotPose[layout.Slots.Length];
        sprites = new List<Sprite>[slots.Length];
        HitColors = new Color[slots.Length];
        HitColors.AsSpan().Fill(Color.White.WithAlpha(0));
        ApplySkin(skin);
        ResetToRestPose();
        UpdateBoneMatrices();
    }

    public SkeletonLayout Layout { get; }

    public ReadOnlySpan<BonePose> Bones => bones;

    public ReadOnlySpan<SlotPose> Slots => slots;

    /// <summary>The colour that covers each slot's picture; its alpha is the share of this colour in the picture.</summary>
    public Color[] HitColors { get; }

    /// <summary>The sprite that the slot shows now; null when it shows nothing.</summary>
    public Sprite? GetSprite(int slot)
    {
        var number = slots[slot].SpriteIndex;
        return (uint)number < (uint)sprites[slot].Count ? sprites[slot][number] : null;
    }

    /// <summary>Takes the sprites of a skin, and the slots' own where it has none.</summary>
    public void ApplySkin(SkeletonSkin? skin)
    {
        for (var i = 0; i < slots.Length; i++)
            sprites[i] = Layout.Slots[i].Sprites;
        foreach (var slot in skin?.Slots ?? [])
            if (Layout.FindSlotIndex(slot.Name) is >= 0 and var number)
                sprites[number] = slot.Sprites;
    }

    public void ResetToRestPose()
    {
        for (var i = 0; i < bones.Length; i++)
        {
            bones[i].Position = Layout.Bones[i].Position;
            bones[i].Rotation = Layout.Bones[i].Rotation;
            bones[i].Scale = Layout.Bones[i].Scale;
        }

        for (var i = 0; i < slots.Length; i++)
            slots[i] = new SlotPose { Color = Layout.Slots[i].Color };
    }

    public void ApplyClip(BoundSkeletonClip clip, float time, float weight) => clip.Apply(time, weight, bones, slots);

    /// <summary>Works out where every bone stands on the skeleton.</summary>
    public void UpdateBoneMatrices()
    {
        bones[0].SkeletonMatrix = Matrix3x2.Identity;
        for (var i = 1; i < bones.Length; i++)
        {
            ref var bone = ref bones[i];
            bone.SkeletonMatrix = CreateMatrix(bone.Position, bone.Rotation, bone.Scale) * bones[Layout.ParentBoneIndices[i]].SkeletonMatrix;
        }
    }

    public static Matrix3x2 CreateMatrix(Vector2 position, float rotation, Vector2 scale)
    {
        var (sin, cos) = MathF.SinCos(rotation * DegreesToRadians);
        return new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, position.X, position.Y);
    }
}
