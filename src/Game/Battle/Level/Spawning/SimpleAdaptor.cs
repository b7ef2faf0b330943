namespace SpawnRuntime;

/// <summary>Always picks the first nest.</summary>
public sealed class SimpleAdaptor : IAdaptorController
{
    public Nest Matching(IReadOnlyList<Nest> nests) => nests[0];
}
