namespace Pavik.Engine;

/// <summary>
/// Draws the nearest skeleton on its object or above it, or only some of its slots. Several such components can each draw a part of the same figure,
/// with different shader values and at different places in the drawing order.
/// </summary>
public sealed class SkeletonRenderer : Renderer
{
    // Used if no material is set. Its shader reads the colour of a hit from the corners; their alpha is the share of this colour in the picture.
    private static readonly Material DefaultMaterial = new("Skeleton", ShaderNames.Skeleton);

    /// <summary>The names of the slots to draw; if the list is empty, all are drawn.</summary>
    public List<string> Slots = [];

    private readonly List<TintedShaderValues> tintedValues = [];
    private SkeletonLayout? skeletonLayout;
    private int[] slotIndices = [];

    /// <summary>The skeleton that is drawn; null until this component was first active.</summary>
    public Skeleton? Skeleton { get; private set; }

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        Skeleton = Skeleton.FindInParents(this);
    }

    internal override void Draw(DrawList list, in Matrix4x4 world)
    {
        if (!Skeleton.IsAlive())
            return;
        var pose = Skeleton.Pose;
        if (skeletonLayout != pose.Layout)
            UpdateLayoutAndSlots(pose.Layout);

        var material = Material ?? DefaultMaterial;
        var showsHits = material.ShaderName == DefaultMaterial.ShaderName;
        var figure = Skeleton.Transform.WorldMatrix;
        for (var i = 0; i < slotIndices.Length; i++)
        {
            var slot = slotIndices[i];
            var color = Skeleton.Color * pose.Slots[slot].Color;
            if (pose.GetSprite(slot) is not { } sprite || color.A <= 0)
                continue;
            var values = showsHits && color != Color.White ? tintedValues[i].GetTintedValues(ShaderValues, color) : ShaderValues;
            var count = SlotQuad.GetQuadCount(pose, slot);
            var corners = list.AddQuads(count, Skeleton.SkinTexture ?? sprite.Texture, material, values);
            var vertexColor = showsHits ? pose.HitColors[slot] : color;
            for (var quad = 0; quad < count; quad++)
                SlotQuad.Create(pose, slot, sprite, quad).WriteVertices(corners.Slice(quad * 4, 4), figure, vertexColor.PackedRgba);
        }
    }

    private void UpdateLayoutAndSlots(SkeletonLayout newLayout)
    {
        skeletonLayout = newLayout;
        slotIndices = skeletonLayout.FindSlotIndices(Slots);
        while (tintedValues.Count < slotIndices.Length)
            tintedValues.Add(new TintedShaderValues());
    }
}
