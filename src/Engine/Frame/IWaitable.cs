namespace Engine;

/// <summary>Something that ends: a routine can yield it to wait for that, and a scope forgets it afterwards.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}
