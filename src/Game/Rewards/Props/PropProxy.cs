/*
 * Forwards prop reads and changes to Logic, which works on an empty set of its own until
 * OnFinished hands it Data, so changes made before that do not reach Data.
 */
namespace Game.Rewards;

/// <summary>The store of the main game's props.</summary>
public sealed class PropProxy : ArchiveStore<PropProxy, RTSPropsData>
{
    public PropProxyLogic Logic { get; } = new();

    public (int Level, int Count) GetPropLevel_CountItem(int propID) => Logic.GetPropLevel_CountItem(propID);

    public int GetPropLevel(int id) => Logic.GetPropLevel(id);

    public void AddPropCount(int propID, long count) => Logic.AddPropCount(propID, count);

    public void AddPropLevel(int propID, int level) => Logic.AddPropLevel(propID, level);

    public override void OnFinished() => Logic.PassInStorageData(Data);
}
