/*
 * Gives access to the mine's saved map: the setters write single numbers of it, and StorageOf
 * wraps the cells of one layer. New and loaded data both pass through AddLayers, so that each name
 * in TILEMAP_NAMES has its dictionary before StorageOf looks one up.
 */
namespace Game.Modes.Mining;

/// <summary>The saved map of the mine.</summary>
public sealed class MiningRegionProxy : ArchiveStore<MiningRegionProxy, RTSMiningRegion>
{
    private const int CurrentVersion = 1;

    public DictStorageHelper dict => new(Data.Dict);

    public DictStorageHelper StorageOf(string layer) => new(Data.Tilemaps[layer]);

    public void ChangeNewHeight(int value) => Data.NewHeight = value;

    public void ChangeValidDepth(int value) => Data.ValidDepth = value;

    public void ChangeBoundHeight(int value) => Data.BoundHeight = value;

    public void ChangeTutorialIndex(int value) => Data.TutorialIndex = value;

    // A map of the old layout cannot be shown; only the count of dug soil, which tasks and unlocks read, is carried over.
    public override void OnDeserialization(string data)
    {
        base.OnDeserialization(data);
        AddLayers(Data);
        if (Data.Version != 0)
        {
            return;
        }

        var dug = dict.GetInt(MiningStatistics.SoilDugCountKey);
        Initialized();
        if (dug > 0)
        {
            dict.SetInt(MiningStatistics.SoilDugCountKey, dug);
        }
    }

    protected override RTSMiningRegion CreateData()
    {
        var data = base.CreateData();
        // Without this mark a new save would count as the old layout, version 0, at its next load.
        data.Version = CurrentVersion;
        AddLayers(data);
        return data;
    }

    private static void AddLayers(RTSMiningRegion data)
    {
        foreach (var layer in MiningTilemaps.TILEMAP_NAMES)
        {
            // A layer that is already there keeps its cells.
            if (!data.Tilemaps.ContainsKey(layer))
            {
                data.Tilemaps[layer] = new RTSCommonDict();
            }
        }
    }
}
