/*
 * Stores an enum as its underlying number, so undeclared values pass unchanged; BitCast demands
 * that T and TNumber have the same size.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonEnumCodec<T, TNumber> : JsonCodec<T>
    where T : struct, Enum
    where TNumber : struct, INumber<TNumber>
{
    public override T Read(ref Utf8JsonReader reader) => Unsafe.BitCast<TNumber, T>(JsonCodec<TNumber>.Instance.Read(ref reader));

    public override void Write(T value, JsonWriter writer) => JsonCodec<TNumber>.Instance.Write(Unsafe.BitCast<T, TNumber>(value), writer);
}
