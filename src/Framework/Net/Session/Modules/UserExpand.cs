/*
 * Ties a receiver to the four events of one module on CommonMsgDispatcher. The public overloads
 * turn the enum value into its name and call the internal ones, which take the name as text.
 * Registration and removal both loop over GetModuleListeners, so they cover the same pairs of
 * event and method.
 */
namespace CommonGameModule.User;

/// <summary>Registers a receiver for the events of a single module.</summary>
public static class UserExpand
{
    public static void RegisterModuleUpdate(this ICommonModuleConnect receiver, ModuleNameType module) => receiver.RegisterModuleUpdate(module.ToString());

    public static void RemoveModuleUpdate(this ICommonModuleConnect receiver, ModuleNameType module) => receiver.RemoveModuleUpdate(module.ToString());

    internal static void RegisterModuleUpdate(this ICommonModuleConnect receiver, string module)
    {
        foreach (var (name, listener) in GetModuleListeners(receiver, module))
            CommonMsgDispatcher.AddEventListener(name, listener);
    }

    internal static void RemoveModuleUpdate(this ICommonModuleConnect receiver, string module)
    {
        foreach (var (name, listener) in GetModuleListeners(receiver, module))
            CommonMsgDispatcher.RemoveEventListener(name, listener);
    }

    /// <summary>
    /// The module's name is appended to each event's name: "player_mail" gives
    /// "CommonGameModule_ModuleDataplayer_mail". Each call builds new delegates, which equal
    /// earlier ones only for the same receiver object.
    /// </summary>
    private static (string Name, MsgDispatcher.EventHandler Listener)[] GetModuleListeners(ICommonModuleConnect receiver, string module) =>
    [
        (GlobalEventType.CommonGameModule_ModuleData + module, receiver.ModuleDataUpdate),
        (GlobalEventType.CommonGameModule_ModuleEnitiy + module, receiver.ModuleEnitiyUpdate),
        (GlobalEventType.CommonGameModule_ModuleEnitiyRemove + module, receiver.ModuleEntityRemove),
        (GlobalEventType.CommonGameModule_ModuleExtUpdate + module, receiver.ModuleExtUpdate),
    ];
}
