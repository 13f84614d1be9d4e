using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>What the engine knows of a component class: the calls it overrides, its place in the frame and its template fields.</summary>
internal sealed class ComponentType
{
    private static readonly ConcurrentDictionary<Type, ComponentType> InstancesByType = new();

    private readonly Lazy<ObjectMaker> objectMaker;
    private readonly Lazy<FieldCopier> copier;
    private bool isWarmedUp;

    private ComponentType(Type type)
    {
        Type = type;
        OverriddenCalls = FindOverriddenCalls(type);
        FrameOrder = type.GetCustomAttribute<FrameOrderAttribute>()?.Order ?? 0;
        AffectsLayout = type.IsAssignableTo(typeof(LayoutComponent)) || type.IsAssignableTo(typeof(ILayoutElement));
        objectMaker = new(() => new ObjectMaker(type));
        copier = new(() => new FieldCopier(type));
    }

    public Type Type { get; }

    public ComponentCalls OverriddenCalls { get; }

    public int FrameOrder { get; }

    /// <summary>Whether layouts come out differently with the component than without it.</summary>
    public bool AffectsLayout { get; }

    public FieldCopier Copier => copier.Value;

    public static ComponentType Of(Type type) => InstancesByType.TryGetValue(type, out var known)
        ? known
        : InstancesByType.GetOrAdd(type, static newType => new ComponentType(newType));

    public bool Overrides(ComponentCalls call) => (OverriddenCalls & call) != 0;

    public Component Create() => (Component)objectMaker.Value.Create();

    /// <summary>Compiles the code that the first clone would otherwise wait for; throws if the class cannot be made. Any thread may call this.</summary>
    public void WarmUp()
    {
        if (isWarmedUp)
            return;
        isWarmedUp = true;
        _ = objectMaker.Value;

        // Copies once between two empty objects, so that the copying code is compiled. They are made without constructors, so that no code of the game runs.
        var (source, target) = (RuntimeHelpers.GetUninitializedObject(Type), RuntimeHelpers.GetUninitializedObject(Type));
        Copier.Copy(source, target);
        foreach (var member in TemplateMembers.Of(Type))
            member.Field.SetValue(target, member.Field.GetValue(source));
    }

    private static ComponentCalls FindOverriddenCalls(Type type)
    {
        var calls = ComponentCalls.None;
        foreach (var call in Enum.GetValues<ComponentCalls>())
        {
            if (call == ComponentCalls.None)
                continue;
            var method = type.GetMethod("On" + call, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, GetParameterTypes(call))!;
            if (method.GetBaseDefinition().DeclaringType == typeof(Component) && method.DeclaringType != typeof(Component))
                calls |= call;
        }

        return calls;
    }

    private static Type[] GetParameterTypes(ComponentCalls call) => call switch
    {
        ComponentCalls.TriggerEnter or ComponentCalls.SolidEnter => [typeof(Collider2D)],
        ComponentCalls.FocusChanged or ComponentCalls.PauseChanged => [typeof(bool)],
        _ => [],
    };
}
