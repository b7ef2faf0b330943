namespace SpawnRuntime;

/// <summary>A rule that picks one nest of a list that is not empty.</summary>
public interface IAdaptorController
{
    Nest Matching(IReadOnlyList<Nest> nests);
}
