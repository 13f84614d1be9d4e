namespace Pavik.Engine;

/// <summary>
/// Draws the nearest skeleton at or above its object as a part of the interface, whole or some slots of it; all sprites must lie in one texture.
/// Several of them split a figure into parts, each with its own material.
/// </summary>
public sealed class SkeletonGraphic : Graphic, IMoving
{
    private const string GreyShare = "_FillPhase";
    private static readonly Material GreyMaterial = new("Ship", ShaderNames.Ship);

    /// <summary>The slots that it draws; all when there are none.</summary>
    public List<string> Slots = [];

    private SkeletonLayout? layout;
    private int[] numbers = [];

    /// <summary>None until it was first active.</summary>
    public Skeleton? Skeleton { get; private set; }

    /// <summary>From 0, in colour, to 1, all grey.</summary>
    public float Grey
    {
        get => Material?.Values.GetFloat(GreyShare) ?? 0;
        set
        {
            Material ??= GreyMaterial;
            OwnMaterial.Values.SetFloat(GreyShare, value);
        }
    }

    public override Texture? MainTexture
    {
        get
        {
            if (!Skeleton.IsAlive())
                return null;
            var pose = Skeleton.Pose;
            var texture = Skeleton.SkinTexture;
            for (var slot = 0; slot < pose.Slots.Length && texture is null; slot++)
                texture = pose.SpriteOf(slot)?.Texture;
            return texture;
        }
    }

    int IMoving.Slot { get; set; }

    internal override void EnterWorld()
    {
        base.EnterWorld();
        Skeleton = Skeleton.FindAbove(this);
        Runtime.Current.Motion.Followers.Add(this);
    }

    internal override void LeaveWorld()
    {
        base.LeaveWorld();
        Runtime.Current.Motion.Followers.Remove(this);
    }

    protected override void BuildMesh(UiMesh mesh)
    {
        if (!Skeleton.IsAlive())
            return;
        var pose = Skeleton.Pose;
        if (layout != pose.Layout)
            (layout, numbers) = (pose.Layout, pose.Layout.FindSlots(Slots));
        foreach (var slot in numbers)
        {
            if (pose.SpriteOf(slot) is not { } sprite)
                continue;
            var color = (Color * Skeleton.Color * pose.Slots[slot].Color).Packed;
            for (var quad = 0; quad < SlotQuad.Count(pose, slot); quad++)
                SlotQuad.Make(pose, slot, sprite, quad).Write(mesh.Add(4), color);
        }
    }

    void IMoving.RunFrame(Clock clock) => MarkMeshStale();
}
