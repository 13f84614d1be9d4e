/*
 * Builds one fixed table of rows and hands it to the base window as its single section. A row is
 * either a constant, which is the same on every machine, or a delegate that asks the graphics
 * device when the row's value is requested. Feature rows go through CreateFeatureSupportRow, which
 * turns a minimum OpenGL version into a yes-or-no answer, so they report what the version implies
 * and do not test the feature itself. The shader level takes a longer way: ShaderLevel maps the
 * version to a number, and GetShaderLevelString formats it.
 */
namespace CommonGameModule.Debugger;

/// <summary>Shows the graphics card, and which graphics features are supported.</summary>
public sealed class GraphicsInformationWindow() : InformationWindow(new InformationSection("Graphics Information", Rows))
{
    /// <summary>
    /// Creating the table reads nothing from the device, because the device values sit inside
    /// lambdas; calling the properties directly here would freeze them at type initialization. Rows
    /// from CreateConstantRows are not measurements, so a 0 or false there says nothing about the
    /// card. To make such a row live, replace it with a delegate or a version check. The two
    /// numbers of a feature row are major and minor: 4, 3 for compute shaders means that OpenGL 4.3
    /// or later gives true and 4.2 gives false.
    /// </summary>
    private static readonly InformationRow[] Rows =
    [
        .. InformationRow.CreateConstantRows(0, "Device ID"),
        new("Device Name", static () => Graphics.Name),
        .. InformationRow.CreateConstantRows(0, "Device Vendor ID"),
        new("Device Vendor", static () => Graphics.Vendor),
        new("Device Type", static () => Graphics.SupportsOpenGL(1, 0) ? "OpenGLCore" : "Null"),
        new("Device Version", static () => Graphics.DriverVersion),
        new("Memory Size", static () => $"{Graphics.MemoryMegabytes} MB"),
        .. InformationRow.CreateConstantRows(false, "Multi Threaded"),
        new("Shader Level", static () => GetShaderLevelString(ShaderLevel)),
        .. InformationRow.CreateConstantRows(0, "Global Maximum LOD"),
        .. InformationRow.CreateConstantRows("", "Global Render Pipeline", "Active Tier"),
        .. InformationRow.CreateConstantRows("sRGB", "Active Color Gamut"),
        .. InformationRow.CreateConstantRows(false, "Preserve Frame Buffer Alpha"),
        new("NPOT Support", static () => Graphics.SupportsOpenGL(2, 0) ? "Full" : "None"),
        new("Max Texture Size", static () => Graphics.MaxTextureSize),
        new("Supported Render Target Count", static () => Graphics.MaxRenderTargets),
        CreateFeatureSupportRow("Copy Texture Support", 4, 3),
        .. InformationRow.CreateConstantRows(false, "Uses Reversed ZBuffer"),
        new("Max Cubemap Size", static () => Graphics.MaxCubeMapSize),
        .. InformationRow.CreateConstantRows(false, "Graphics UV Starts At Top"),
        new("Min Constant Buffer Offset Alignment", static () => Graphics.UniformBufferAlignment),
        .. InformationRow.CreateConstantRows(false, "Has Hidden Surface Removal On GPU"),
        CreateFeatureSupportRow("Has Dynamic Uniform Array Indexing In Fragment Shaders", 2, 0),
        CreateFeatureSupportRow("Has Mip Max Level", 1, 2),
        .. InformationRow.CreateConstantRows(false, "Supports Sparse Textures"),
        CreateFeatureSupportRow("Supports 3D Textures", 1, 2),
        CreateFeatureSupportRow("Supports Shadows", 1, 4),
        CreateFeatureSupportRow("Supports Raw Shadow Depth Sampling", 1, 4),
        CreateFeatureSupportRow("Supports Compute Shader", 4, 3),
        CreateFeatureSupportRow("Supports Instancing", 3, 1),
        CreateFeatureSupportRow("Supports 2D Array Textures", 3, 0),
        .. InformationRow.CreateConstantRows(false, "Supports Motion Vectors"),
        CreateFeatureSupportRow("Supports Cubemap Array Textures", 4, 0),
        CreateFeatureSupportRow("Supports 3D Render Textures", 3, 2),
        CreateFeatureSupportRow("Supports Texture Wrap Mirror Once", 4, 4),
        CreateFeatureSupportRow("Supports Graphics Fence", 3, 2),
        .. InformationRow.CreateConstantRows(false, "Supports Async Compute"),
        CreateFeatureSupportRow("Supports Multisampled Textures", 3, 2),
        CreateFeatureSupportRow("Supports Async GPU Readback", 2, 1),
        CreateFeatureSupportRow("Supports 32bits Index Buffer", 1, 1),
        .. InformationRow.CreateConstantRows(false, "Supports Hardware Quad Topology", "Supports Mip Streaming", "Supports Multisample Auto Resolve"),
        CreateFeatureSupportRow("Supports Separated Render Targets Blend", 4, 0),
        CreateFeatureSupportRow("Supports Set Constant Buffer", 3, 1),
    ];

    /// <summary>
    /// Looked up again on each access, so the rows follow whatever Runtime.Current is at that
    /// moment and the type can be initialized without touching the runtime.
    /// </summary>
    private static GraphicsInfo Graphics => Runtime.Current.Device.Graphics;

    // The shader model times 10, derived from the version of OpenGL.
    private static int ShaderLevel => Graphics.OpenGLVersion switch
    {
        ( >= 5, _) or (4, >= 3) => 50,
        (4, >= 1) => 46,
        (4, _) => 45,
        (3, >= 2) => 40,
        (0, 0) => 0,
        _ => 30,
    };

    /// <summary>
    /// Splits the number into its tens and its last digit, so the minor version must stay a single
    /// digit. OpenGL 4.2 gives level 46, shown as "Shader Model 4.6", and version (0, 0) gives 0,
    /// shown as "Shader Model 0.0".
    /// </summary>
    private static string GetShaderLevelString(int level) => $"Shader Model {level / 10}.{level % 10}";

    /// <param name="major">The first version of OpenGL with this feature.</param>
    private static InformationRow CreateFeatureSupportRow(string title, int major, int minor) => new(title, () => Graphics.SupportsOpenGL(major, minor));
}
