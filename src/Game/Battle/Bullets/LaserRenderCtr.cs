/*
 * Stretches the beam's object and retiles each layer's texture to match its new length and width.
 */
namespace Proj_pavik;

/// <summary>Draws a beam whose pattern repeats along its length.</summary>
public sealed class LaserRenderCtr : Component
{
    public LaserRender[] LaserRenders = [];

    public void SetScale(Vector3 scale)
    {
        Transform.LocalScale = scale;
        foreach (var layer in LaserRenders)
        {
            if (layer.render is not { Material: not null } render)
                continue;
            var values = render.OwnMaterial.ShaderValues;
            var across = values.GetTextureScale(ShaderValues.MainTextureName).X;
            // A wider beam repeats less often: with k = 0.5, a scale of 2 by 10 gives 10 * 0.5 / 2
            // = 2.5 repeats.
            values.SetTextureScale(ShaderValues.MainTextureName, new Vector2(across, scale.Y * layer.k / scale.X));
        }
    }
}
