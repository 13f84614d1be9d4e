namespace Proj_pavik;

/// <summary>Names the moving parts of a ship's model.</summary>
public sealed class ShipComponentRef : Component
{
    private const float MeshPaintDelay = 0.2f;

    /// <summary>How large effects on the ship are.</summary>
    public float ShipBaseSize = 1;

    public Animator? animator;
    public SkeletonRenderer? SkeletonRenderer;
    public MeshRenderer[] MeshRenderers = [];

    /// <summary>The ship is drawn by its meshes and not by its skeleton.</summary>
    public bool UseMeshRender;

    public void PlayAnim(string state)
    {
        if (!string.IsNullOrWhiteSpace(state))
            animator?.Play(state);
    }

    /// <summary>Nothing happens without a trigger or an animator.</summary>
    public void SetTrigger(string trigger)
    {
        if (!string.IsNullOrWhiteSpace(trigger))
            animator?.SetTrigger(trigger);
    }

    /// <summary>The one that the template names, or else the first below.</summary>
    public SkeletonRenderer? GetSkeletonRenderer() => SkeletonRenderer ??= GetComponentInChildren<SkeletonRenderer>();

    /// <summary>Paints the ship with another picture; meshes take it a moment later, all at once.</summary>
    public async Task UpdateSkeletonRenderer(Texture picture)
    {
        if (!UseMeshRender)
        {
            if (GetSkeletonRenderer()?.Skeleton is { } skeleton)
                skeleton.SkinTexture = picture;
            return;
        }

        if (MeshRenderers is not [{ Material: { } shared }, ..])
            return;
        var painted = shared.Copy();
        painted.Values.SetTexture(ShaderValues.MainTexture, picture);
        await Wait.Seconds(MeshPaintDelay);
        foreach (var mesh in MeshRenderers)
            mesh.Material = painted;
    }
}
