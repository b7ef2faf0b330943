/*
 * Writes recordings as PCM files with a fixed 44-byte header, and works out the length of such a
 * file from its size alone. SecondsOf relies on exactly the layout that Write produces, so a
 * further chunk or another sample format must change both.
 */
using System.Runtime.InteropServices;

namespace Packer.Sounds;

/// <summary>Stereo wave files of 16 bits.</summary>
internal static class WaveFile
{
    private const int HeaderBytes = 44;
    private const short Channels = 2;
    private const short FrameBytes = Channels * sizeof(short);

    /// <summary>
    /// At 44100 Hz, a file of 176444 bytes holds 176400 bytes of samples, which is 1 second.
    /// </summary>
    public static float SecondsOf(string path) => (new FileInfo(path).Length - HeaderBytes) / (float)(FrameBytes * Recording.Rate);

    public static void Write(string path, Recording recording)
    {
        short[] samples = Array.ConvertAll(recording.Samples, sample => (short)MathF.Round(sample * short.MaxValue));
        int dataBytes = samples.Length * sizeof(short);

        // An interrupted build must not leave half a file that looks up to date.
        string temporary = $"{path}.{Environment.ProcessId}";
        using (var writer = new BinaryWriter(File.Create(temporary)))
        {
            writer.Write("RIFF"u8);
            // The RIFF size leaves out its own 8 leading bytes.
            writer.Write(HeaderBytes - 8 + dataBytes);
            writer.Write("WAVEfmt "u8);
            // The format block is 16 bytes long, and the 1 after it means uncompressed PCM.
            writer.Write(16);
            writer.Write((short)1);
            writer.Write(Channels);
            writer.Write(Recording.Rate);
            writer.Write(Recording.Rate * FrameBytes);
            writer.Write(FrameBytes);
            writer.Write((short)16);
            writer.Write("data"u8);
            writer.Write(dataBytes);
            writer.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
        }

        // Runs after the writer is closed, when all bytes are in the temporary file.
        File.Move(temporary, path, overwrite: true);
    }
}
