namespace Proj_pavik;

/// <summary>Gives access to the parts of a ship's model that are animated: animator, skeleton and meshes.</summary>
public sealed class ShipComponentRef : Component
{
    private const float MeshPaintDelaySeconds = 0.2f;

    /// <summary>How large effects on the ship are.</summary>
    public float ShipBaseSize = 1;

    public Animator? animator;
    public SkeletonRenderer? SkeletonRenderer;
    public MeshRenderer[] MeshRenderers = [];

    /// <summary>Whether the ship is drawn by its meshes, and not by its skeleton.</summary>
    public bool UseMeshRender;

    public void PlayAnim(string state)
    {
        if (!string.IsNullOrWhiteSpace(state))
            animator?.Play(state);
    }

    /// <summary>Starts an animation of the model; does nothing without a trigger or an animator.</summary>
    public void SetTrigger(string trigger)
    {
        if (!string.IsNullOrWhiteSpace(trigger))
            animator?.SetTrigger(trigger);
    }

    /// <summary>Returns the skeleton that the template names. If it names none, returns the first skeleton in the model.</summary>
    public SkeletonRenderer? GetSkeletonRenderer() => SkeletonRenderer ??= GetComponentInChildren<SkeletonRenderer>();

    /// <summary>Gives the ship another picture. Meshes get it a moment later, all at the same time.</summary>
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
        painted.ShaderValues.SetTexture(ShaderValues.MainTextureName, picture);
        await Wait.Seconds(MeshPaintDelaySeconds);
        foreach (var mesh in MeshRenderers)
            mesh.Material = painted;
    }
}
