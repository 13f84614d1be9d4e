using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>Makes objects of one class through its constructor without arguments.</summary>
/// <remarks>As fast as code that is compiled for the class, but without waiting for the compiler before the first object.</remarks>
internal sealed unsafe class ObjectMaker
{
    private readonly Type type;
    private readonly delegate*<object, void> constructorPointer;

    public ObjectMaker(Type type)
    {
        var constructor = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])
            ?? throw new MissingMethodException($"{type.Name} needs a constructor without arguments to stand in a template.");
        this.type = type;
        constructorPointer = (delegate*<object, void>)constructor.MethodHandle.GetFunctionPointer();
    }

    public object Create()
    {
        var made = RuntimeHelpers.GetUninitializedObject(type);
        constructorPointer(made);
        return made;
    }
}
