/*
 * Emits one method per class that moves the template fields from a source to a target. Plain
 * values and assets are assigned directly, while references, records, lists and arrays pass
 * through the matching method of CloneValueCopier on the way. A class without template fields gets
 * no method, and Copy then does nothing.
 */
using System.Reflection.Emit;

namespace Pavik.Engine;

/// <summary>Copies the template fields of one class from one instance to another, through code made once for that class.</summary>
internal sealed class FieldCopier
{
    private readonly Action<object, object>? copy;

    public FieldCopier(Type type)
    {
        var members = TemplateMembers.Of(type);
        if (members.Count == 0)
            return;
        // Visibility checks are off because template fields can be private, like the entries of
        // Outlets. The emitted code has no casts, so source and target must both be instances of
        // the class.
        var method = new DynamicMethod($"Copy{type.Name}", null, [typeof(object), typeof(object)], typeof(FieldCopier).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var member in members)
        {
            // Stfld expects the object below the value on the stack, so the target is pushed
            // before the source's field is read.
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldfld, member.Field);
            if (member.Kind is not (TemplateValueKind.Plain or TemplateValueKind.Asset))
                code.Emit(OpCodes.Call, typeof(CloneValueCopier).GetMethod(GetCopyMethodName(member.Kind))!.MakeGenericMethod(GetTypeArgument(member)));
            code.Emit(OpCodes.Stfld, member.Field);
        }

        code.Emit(OpCodes.Ret);
        copy = method.CreateDelegate<Action<object, object>>();
    }

    public void Copy(object source, object target) => copy?.Invoke(source, target);

    private static string GetCopyMethodName(TemplateValueKind kind) => kind switch
    {
        TemplateValueKind.Reference => nameof(CloneValueCopier.RedirectToClone),
        TemplateValueKind.Record => nameof(CloneValueCopier.CopyRecord),
        TemplateValueKind.List => nameof(CloneValueCopier.CopyList),
        _ => nameof(CloneValueCopier.CopyArray),
    };

    /// <summary>
    /// The methods for lists and arrays are generic over the entry, so a field of type
    /// List&lt;int&gt; gives int.
    /// </summary>
    private static Type GetTypeArgument(TemplateMember member) => member.Kind switch
    {
        TemplateValueKind.List => member.Type.GetGenericArguments()[0],
        TemplateValueKind.Array => member.Type.GetElementType()!,
        _ => member.Type,
    };
}
