using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Tells the game about the machine: its window, graphics card, touch screen and battery.</summary>
internal static unsafe class DeviceInfoReader
{
    private const string MemoryInfoExtension = "GL_NVX_gpu_memory_info";
    private const GetPName DedicatedMemoryParameter = (GetPName)0x9047;
    private const float DefaultDpi = 96;

    /// <summary>Reports only the dots per inch now, and the rest when the game asks: the first picture must not wait for the battery's state.</summary>
    public static void InitializeDeviceInfo(DeviceInfo device, GameWindow window)
    {
        Screen.Dpi = FindDpi(window);
        device.Refresh = () => UpdateDeviceInfo(device, window);
    }

    // The game measures in pixels of its own picture, which the window shows larger or smaller.
    private static float FindDpi(GameWindow window) => DefaultDpi * window.DisplayScale / window.PictureAreaInPixels.Scale;

    private static void UpdateDeviceInfo(DeviceInfo device, GameWindow window)
    {
        Screen.Dpi = FindDpi(window);
        device.Window = window.Info;
        device.Graphics = ReadGraphicsInfo(window.OpenGL);
        using var touchScreens = SDL_GetTouchDevices();
        device.HasTouchScreen = touchScreens is { Count: > 0 };
        int percent;
        device.BatteryStatus = SDL_GetPowerInfo(null, &percent) switch
        {
            SDL_PowerState.SDL_POWERSTATE_NO_BATTERY => BatteryStatus.None,
            SDL_PowerState.SDL_POWERSTATE_ON_BATTERY => BatteryStatus.Discharging,
            SDL_PowerState.SDL_POWERSTATE_CHARGING => BatteryStatus.Charging,
            SDL_PowerState.SDL_POWERSTATE_CHARGED => BatteryStatus.Full,
            _ => BatteryStatus.Unknown,
        };
        device.BatteryLevel = percent < 0 ? -1 : percent / 100f;
    }

    private static GraphicsInfo ReadGraphicsInfo(GL gl) => new()
    {
        Name = gl.GetStringS(StringName.Renderer) ?? "",
        Vendor = gl.GetStringS(StringName.Vendor) ?? "",
        DriverVersion = gl.GetStringS(StringName.Version) ?? "",
        OpenGLVersion = (gl.GetInteger(GetPName.MajorVersion), gl.GetInteger(GetPName.MinorVersion)),
        MemoryMegabytes = gl.IsExtensionPresent(MemoryInfoExtension) ? gl.GetInteger(DedicatedMemoryParameter) / 1024 : 0,
        MaxTextureSize = gl.GetInteger(GetPName.MaxTextureSize),
        MaxCubeMapSize = gl.GetInteger(GetPName.MaxCubeMapTextureSize),
        MaxRenderTargets = gl.GetInteger(GetPName.MaxDrawBuffers),
        UniformBufferAlignment = gl.GetInteger(GetPName.UniformBufferOffsetAlignment),
        AntialiasingSampleCount = BatchingStrategy.Choose(gl).UsesMultisampling ? MultisampleTarget.SampleCount : 1,
    };
}
