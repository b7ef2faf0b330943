namespace Packer.Sounds;

/// <summary>A finished sound: interleaved stereo samples at 44.1 kHz. A loop joins its own end without a seam.</summary>
public sealed record Recording(float[] Samples, bool Loops)
{
    public const int Rate = SoundCodec.Rate;
    public double Seconds => Samples.Length / 2.0 / Rate;
}
