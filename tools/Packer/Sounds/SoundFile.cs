namespace Packer.Sounds;

/// <summary>A recording on disk, in the form of <see cref="SoundCodec"/>.</summary>
internal static class SoundFile
{
    public static float SecondsOf(string path) => SoundCodec.FramesOf(File.ReadAllBytes(path)) / (float)SoundCodec.Rate;

    public static void Write(string path, Recording recording)
    {
        // An interrupted build must not leave half a file that looks up to date.
        var temporary = $"{path}.{Environment.ProcessId}";
        File.WriteAllBytes(temporary, SoundCodec.Pack(recording.Samples));
        File.Move(temporary, path, overwrite: true);
    }
}
