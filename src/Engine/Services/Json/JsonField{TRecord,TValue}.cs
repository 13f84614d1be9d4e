/*
 * Links one field of a record to the codec of its type. The constructor generates a small method
 * that returns a reference to the field, and both Read and Write go through it, so values are
 * neither boxed nor copied back into the record.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonField<TRecord, TValue>(FieldInfo field) : JsonField<TRecord>(GetJsonName(field))
{
    private readonly FieldReferenceGetter getFieldReference = CreateReferenceGetter(field);

    private delegate ref TValue FieldReferenceGetter(ref TRecord record);

    public override void Read(ref Utf8JsonReader reader, ref TRecord record)
    {
        ref var value = ref getFieldReference(ref record);
        // The present value is the fallback, so a reported misfit leaves the field as it was.
        value = JsonCodec<TValue>.Instance.ReadOrFallback(value, ref reader);
    }

    public override void Write(ref TRecord record, JsonWriter writer) => JsonCodec<TValue>.Instance.Write(getFieldReference(ref record), writer);

    // .NET's vectors call their fields X, Y and Z, but JSON data has them in lower case.
    private static string GetJsonName(FieldInfo field)
        => field.DeclaringType!.Namespace == typeof(Vector3).Namespace ? field.Name.ToLowerInvariant() : field.Name;

    private static FieldReferenceGetter CreateReferenceGetter(FieldInfo field)
    {
        var method = new DynamicMethod($"Reach{field.Name}", typeof(TValue).MakeByRefType(), [typeof(TRecord).MakeByRefType()],
            typeof(JsonFieldSerializer).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        // For a class the argument refers to the variable holding the object, so the object must
        // be loaded first; for a structure it is already the address Ldflda needs.
        if (!typeof(TRecord).IsValueType)
            code.Emit(OpCodes.Ldind_Ref);
        code.Emit(OpCodes.Ldflda, field);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<FieldReferenceGetter>();
    }
}
