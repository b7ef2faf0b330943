/// <summary>The player's toys. The catalogue has none yet, so the bag is empty.</summary>
public sealed class ToyProxy : SingletonObject<ToyProxy>
{
    public int ToyCount => 0;

    public void AddToy(int toyID, int quality) => Log.Error($"Toy {toyID} of quality {quality} is not in the catalogue.");
}
