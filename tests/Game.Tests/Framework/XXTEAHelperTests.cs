/*
 * Pins down the byte format of XXTEAHelper and checks that decryption restores the input or fails
 * loudly.
 */
using System.Text;
using Ferrox.Tools;

namespace Pavik.Game.Tests;

public sealed class XXTEAHelperTests
{
    /// <summary>
    /// The results are one four-byte word longer than the padded text: 3 bytes give 8, 5 bytes give
    /// 12, and empty data stays empty.
    /// </summary>
    [Theory]
    [InlineData("abc", "846ff37e7f30bb63")]
    [InlineData("hello", "238b0ce21b3820fad17dd7dd")]
    [InlineData("", "")]
    public void EncryptionKeepsTheFormatOfSavedFiles(string text, string enciphered)
        => Assert.Equal(enciphered, Convert.ToHexStringLower(XXTEAHelper.Encrypt(Encoding.UTF8.GetBytes(text), GameConst.LocalDataKey)));

    [Fact]
    public void DataOfAnyLengthIsDecryptedUnchanged()
    {
        for (var length = 0; length <= 64; length++)
        {
            // Key lengths run from 0 to 10, and seeding with the length makes a failure
            // repeatable.
            var (bytes, key) = (new byte[length], new string('k', length % 11));
            new Random(length).NextBytes(bytes);
            Assert.Equal(bytes, XXTEAHelper.Decrypt(XXTEAHelper.Encrypt(bytes, key), key));
        }
    }

    [Fact]
    public void DecryptingWithAWrongKeyThrows()
        => Assert.Throws<InvalidDataException>(() => XXTEAHelper.Decrypt(XXTEAHelper.Encrypt(new byte[100], "one"), "other"));
}
