using System.Reflection;
using System.Reflection.Emit;
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonField<TRecord, TValue>(FieldInfo field) : JsonField<TRecord>(NameOf(field))
{
    private readonly Reach reach = MakeReach(field);

    private delegate ref TValue Reach(ref TRecord record);

    public override void Read(ref Utf8JsonReader reader, ref TRecord record)
    {
        ref var value = ref reach(ref record);
        value = JsonForm<TValue>.Instance.ReadOr(value, ref reader);
    }

    public override void Write(ref TRecord record, JsonText text) => JsonForm<TValue>.Instance.Write(reach(ref record), text);

    // .NET's vectors call their fields X, Y and Z, but JSON data has them in lower case.
    private static string NameOf(FieldInfo field)
        => field.DeclaringType!.Namespace == typeof(Vector3).Namespace ? field.Name.ToLowerInvariant() : field.Name;

    private static Reach MakeReach(FieldInfo field)
    {
        var method = new DynamicMethod($"Reach{field.Name}", typeof(TValue).MakeByRefType(), [typeof(TRecord).MakeByRefType()],
            typeof(FieldJson).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        if (!typeof(TRecord).IsValueType)
            code.Emit(OpCodes.Ldind_Ref);
        code.Emit(OpCodes.Ldflda, field);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Reach>();
    }
}
