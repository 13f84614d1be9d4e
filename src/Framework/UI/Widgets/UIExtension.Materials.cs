namespace Ferrox;

/// <content>Effects such as gray or light, for which images use shared materials.</content>
public static partial class UIExtension
{
    private const string GrayMaterialPath = "Materials/UIGray";
    private const string MarkGrayMaterialPath = "Materials/UIMarkGray";
    private const string LightMaterialPath = "Materials/UILight";
    private const string FlashMaterialPath = "Materials/UIFlash";
    private const float DefaultBrightness = 1.5f;

    public static void SetGray(this Image image, bool isOn) => image.Material = LoadMaterialIfOn(GrayMaterialPath, isOn);

    /// <summary>Makes all graphics below this object gray. Meanwhile they have no outlines and shadows.</summary>
    public static void SetGray(this SceneObject target, bool isOn)
    {
        Show(target, LoadMaterialIfOn(GrayMaterialPath, isOn));
        foreach (var copies in target.GetComponentsInChildren<MeshCopyEffect>())
            copies.Enabled = !isOn;
    }

    public static void SetGray(this Button button, bool isOn) => Show(button, LoadMaterialIfOn(GrayMaterialPath, isOn));

    /// <summary>Makes the image gray and darker.</summary>
    public static void SetGrayByUIMark(this Image image, bool isOn) => image.Material = LoadMaterialIfOn(MarkGrayMaterialPath, isOn);

    /// <inheritdoc cref="SetGrayByUIMark(Image, bool)"/>
    public static void SetGrayByUIMark(this SceneObject target, bool isOn) => Show(target, LoadMaterialIfOn(MarkGrayMaterialPath, isOn));

    /// <summary>Does nothing, because buttons show by themselves that they are disabled.</summary>
    public static void SetGrayButton(this Button button, bool isOn) { }

    /// <summary>Brightens the image. All brightened images share one material, so the latest brightness applies to all of them.</summary>
    public static void SetLight(this Image image, bool isOn, float brightness = DefaultBrightness) => image.Material = GetLightMaterial(isOn, brightness);

    public static void SetLight(this Button button, bool isOn) => Show(button, GetLightMaterial(isOn, DefaultBrightness));

    public static void Setflash(this Image image, bool isOn) => image.Material = LoadMaterialIfOn(FlashMaterialPath, isOn);

    public static void Setflash(this Button button, bool isOn) => Show(button, LoadMaterialIfOn(FlashMaterialPath, isOn));

    public static void CloseAllLight(this Image image) => image.Material = null;

    private static Material? LoadMaterialIfOn(string path, bool isOn) => isOn ? PackedAssets.Load<Material>(path) : null;

    private static Material? GetLightMaterial(bool isOn, float brightness)
    {
        var light = LoadMaterialIfOn(LightMaterialPath, isOn);
        light?.ShaderValues.SetFloat("_Bright", brightness);
        return light;
    }

    private static void Show(SceneObject target, Material? material)
    {
        foreach (var graphic in target.GetComponentsInChildren<Graphic>())
            graphic.Material = material;
    }

    private static void Show(Button button, Material? material)
    {
        if (GetButtonImage(button) is { } own)
            own.Material = material;
        foreach (var image in button.SceneObject.GetComponentsInChildren<Image>())
            image.Material = material;
    }

    // The picture that a button uses as its own need not be a child of the button, so it is found separately.
    private static Image? GetButtonImage(Button button) => (button.TargetGraphic ?? button.GetComponent<Graphic>()) as Image;
}
