using System.Reflection;
using System.Reflection.Emit;

namespace Pavik.Engine;

/// <summary>A field or property that clips can write, looked up once for each class; afterwards no reflection is needed.</summary>
internal abstract class AnimatableMember
{
    private static readonly Dictionary<(Type Owner, string Name), AnimatableMember?> MembersByName = [];

    /// <summary>Finds a field or property by its name; null when the class has none that templates or code could set.</summary>
    public static AnimatableMember? Find(Type owner, string name)
    {
        if (!MembersByName.TryGetValue((owner, name), out var member))
            MembersByName.Add((owner, name), member = Create(owner, name));
        return member;
    }

    /// <summary>Returns a function that sets this field or property to the track's value at a given time; null if the track's values do not fit.</summary>
    /// <param name="part">The one number of the value that the track changes, -1 for the whole.</param>
    public abstract Action<float>? Bind(object owner, ClipTrack track, int part);

    private static AnimatableMember? Create(Type owner, string name)
    {
        // A property comes first, because its setter must run: a change of the field behind it would go unnoticed.
        if (owner.GetProperty(name) is { GetMethod: { } get, SetMethod: { IsPublic: true } set } property)
            return Create(owner, property.PropertyType, get.CreateDelegate, set.CreateDelegate);
        return TemplateMembers.Of(owner).FirstOrDefault(member => member.Name == name)?.Field is { } field
            ? Create(owner, field.FieldType, CreateGetter(owner, field).CreateDelegate, CreateSetter(owner, field).CreateDelegate)
            : null;
    }

    private static AnimatableMember Create(Type owner, Type value, Func<Type, Delegate> read, Func<Type, Delegate> write)
        => (AnimatableMember)Activator.CreateInstance(
            typeof(AnimatableMember<,>).MakeGenericType(owner, value),
            read(typeof(Func<,>).MakeGenericType(owner, value)),
            write(typeof(Action<,>).MakeGenericType(owner, value)))!;

    private static DynamicMethod CreateGetter(Type owner, FieldInfo field)
    {
        var method = new DynamicMethod($"Read{field.Name}", field.FieldType, [owner], typeof(AnimatableMember).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ldfld, field);
        code.Emit(OpCodes.Ret);
        return method;
    }

    private static DynamicMethod CreateSetter(Type owner, FieldInfo field)
    {
        var method = new DynamicMethod($"Write{field.Name}", null, [owner, field.FieldType], typeof(AnimatableMember).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ldarg_1);
        code.Emit(OpCodes.Stfld, field);
        code.Emit(OpCodes.Ret);
        return method;
    }
}
