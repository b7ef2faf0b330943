namespace Packer.Sounds;

/// <summary>Makes the raw sound of a layer, a short block at a time.</summary>
internal abstract class Source
{
    public abstract void Fill(Span<float> to, double hz, double time);
}
