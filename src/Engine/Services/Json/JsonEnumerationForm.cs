/*
 * Handles an enum as its underlying number by reinterpreting the bits; names play no part, and T
 * and TNumber must be equally large.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonEnumerationForm<T, TNumber> : JsonForm<T>
    where T : struct, Enum
    where TNumber : struct, INumber<TNumber>
{
    public override T Read(ref Utf8JsonReader reader) => Unsafe.BitCast<TNumber, T>(JsonForm<TNumber>.Instance.Read(ref reader));

    public override void Write(T value, JsonText text) => JsonForm<TNumber>.Instance.Write(Unsafe.BitCast<T, TNumber>(value), text);
}
