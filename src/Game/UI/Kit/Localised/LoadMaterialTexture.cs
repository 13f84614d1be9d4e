namespace Proj_pavik;

/// <summary>Gives an image's material a mask in the player's language, such as the words that a light sweeps over.</summary>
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
            TextureLoader.Instance.AsyncLoadTexture($"UI_effect_img/{picture[0]}.png", loaded => Show(loaded, key));
    }

    // Another key may have been set meanwhile.
    private void Show(AssetHandle loaded, string key)
    {
        if (key == appliedKey && TargetImg.IsAlive())
            TargetImg.OwnMaterial.Values.SetTexture("_mask", loaded.AssetObject as Texture);
    }
}
