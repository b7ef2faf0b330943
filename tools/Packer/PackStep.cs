namespace Packer;

/// <summary>One kind of content to pack or check; every subclass is found and run by the program.</summary>
public abstract class PackStep
{
    public virtual PackPhase Phase => PackPhase.Pack;

    public abstract void Run(PackContext context);
}
