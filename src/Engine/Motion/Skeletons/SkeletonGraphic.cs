namespace Pavik.Engine;

/// <summary>
/// Draws the nearest skeleton on its object or above it, or only some of its slots, as a part of the interface. All sprites must lie in one texture.
/// Several such components can each draw a part of the same figure, with different materials.
/// </summary>
public sealed class SkeletonGraphic : Graphic, IAnimated
{
    private const string GreyAmountPropertyName = "_FillPhase";
    private static readonly Material GreyMaterial = new("Ship", ShaderNames.Ship);

    /// <summary>The names of the slots to draw; if the list is empty, all are drawn.</summary>
    public List<string> Slots = [];

    private SkeletonLayout? skeletonLayout;
    private int[] slotIndices = [];

    /// <summary>The skeleton that is drawn; null until this component was first active.</summary>
    public Skeleton? Skeleton { get; private set; }

    /// <summary>How grey the picture is, from 0 (all its colours) to 1 (only grey).</summary>
    public float GreyAmount
    {
        get => Material?.ShaderValues.GetFloat(GreyAmountPropertyName) ?? 0;
        set
        {
            Material ??= GreyMaterial;
            OwnMaterial.ShaderValues.SetFloat(GreyAmountPropertyName, value);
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
                texture = pose.GetSprite(slot)?.Texture;
            return texture;
        }
    }

    int IAnimated.ListIndex { get; set; }

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        Skeleton = Skeleton.FindInParents(this);
        Runtime.Current.MotionSystem.LateComponents.Add(this);
    }

    internal override void UnregisterFromEngine()
    {
        base.UnregisterFromEngine();
        Runtime.Current.MotionSystem.LateComponents.Remove(this);
    }

    protected override void BuildMesh(UiMesh mesh)
    {
        if (!Skeleton.IsAlive())
            return;
        var pose = Skeleton.Pose;
        if (skeletonLayout != pose.Layout)
        {
            skeletonLayout = pose.Layout;
            slotIndices = pose.Layout.FindSlotIndices(Slots);
        }

        foreach (var slot in slotIndices)
        {
            if (pose.GetSprite(slot) is not { } sprite)
                continue;
            var color = (Color * Skeleton.Color * pose.Slots[slot].Color).PackedRgba;
            for (var quad = 0; quad < SlotQuad.GetQuadCount(pose, slot); quad++)
                SlotQuad.Create(pose, slot, sprite, quad).WriteVertices(mesh.AddCorners(4), color);
        }
    }

    void IAnimated.RunFrame(Clock clock) => InvalidateMesh();
}
