namespace Proj_pavik;

/// <summary>Gives the material of an image a mask that depends on the player's language, for instance words over which a light moves.</summary>
public sealed class LoadMaterialTexture : Component
{
    public string LangImgKey = "";
    public Image? TargetImg;

    private string appliedKey = "";

    protected override void OnFrame()
    {
        if (TargetImg is null || LangImgKey.Length == 0 || LangImgKey == appliedKey)
            return;
        var key = appliedKey = LangImgKey;
        if (FerroxEntry.GetModule<LangModule>().GetImageData(key) is { Count: > 0 } picture)
            TextureLoader.Instance.AsyncLoadTexture($"UI_effect_img/{picture[0]}.png", loaded => ApplyTexture(loaded, key));
    }

    // Another key may have been set while the texture was loaded.
    private void ApplyTexture(AssetHandle loaded, string key)
    {
        if (key == appliedKey && TargetImg.IsAlive())
            TargetImg.OwnMaterial.ShaderValues.SetTexture("_mask", loaded.AssetObject as Texture);
    }
}
