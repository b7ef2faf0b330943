/*
 * Sorts nests by whether they are for planes and, given a unit's sprite type, lets the controller
 * pick one from the matching list.
 */
namespace SpawnRuntime;

/// <summary>The nests of one spawn, in the air and on the road.</summary>
public sealed class SpawnAdaptor(IAdaptorController controller)
{
    private readonly List<Nest> _birdNests = [];
    private readonly List<Nest> _normalNests = [];

    public void AddNest(Nest? nest)
    {
        if (nest != null)
        {
            (nest.IsPlane ? _birdNests : _normalNests).Add(nest);
        }
    }

    public Nest? GetNest(int sprType)
    {
        var nests = sprType == GameConstants.SPRITE_TYPE_BIOLOGY_PLANE ? _birdNests : _normalNests;
        // Controllers index into the list, so an empty one has to stop here; the breeder then
        // skips a birth that is already counted.
        if (nests.Count == 0)
        {
            Log.Error("Nest is null?");
            return null;
        }

        return controller.Matching(nests);
    }
}
