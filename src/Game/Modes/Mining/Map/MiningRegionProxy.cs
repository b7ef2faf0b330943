namespace Game.Modes.Mining;

/// <summary>The saved map of the mine.</summary>
public sealed class MiningRegionProxy : ArchiveStore<MiningRegionProxy, RTSMiningRegion>
{
    private const int CurrentVersion = 1;

    public DictStorageHelper dict => new(Data.Dict);

    public DictStorageHelper StorageOf(string layer)
    {
        if (!Data.Tilemaps.ContainsKey(layer))
        {
            Data.Tilemaps[layer] = new RTSCommonDict();
        }

        return new DictStorageHelper(Data.Tilemaps[layer]);
    }

    // A map of the old layout cannot be shown; only the count of dug soil, which tasks and unlocks read, is carried over.
    public override void OnDeserialization(string data)
    {
        base.OnDeserialization(data);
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
        data.Version = CurrentVersion;
        return data;
    }
}
