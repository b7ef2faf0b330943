/*
 * Reads and raises the saved level of each entry, taking one without a record as level 0; a user
 * change unloads the data.
 */
namespace Game.Growth;

/// <summary>The level of each entry of the book.</summary>
public sealed class EncyclopaediaProxy : ArchiveStore<EncyclopaediaProxy, RTSIllustration>
{
    public bool HasID(int id) => Data.Data.ContainsKey(id);

    public int GetLevel(int id) => Data.Data.GetValueOrDefault(id);

    public void AddLevel(int id, int level) => Data.Data[id] = GetLevel(id) + level;

    public override void ChangeUser() => Unload();
}
