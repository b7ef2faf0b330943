namespace Packer.Sounds;

/// <summary>A recording on disk, in the form of <see cref="SoundCodec"/>.</summary>
internal static class SoundFile
{
    public static float SecondsOf(string path)
    {
        var packed = File.ReadAllBytes(path);
        return SoundCodec.FramesOf(packed) / (float)SoundCodec.RateOf(packed);
    }

    /// <summary>Also false for a file of an earlier form.</summary>
    public static bool IsWhole(string path) => File.Exists(path) && SoundCodec.IsWhole(File.ReadAllBytes(path));

    public static void Write(string path, byte[] packed)
    {
        // An interrupted build must not leave half a file that looks up to date.
        var temporary = $"{path}.{Environment.ProcessId}";
        File.WriteAllBytes(temporary, packed);
        File.Move(temporary, path, overwrite: true);
    }
}
