namespace Game.Meta;

/// <summary>A currency shop that belongs to no feature; its record is kept with the others.</summary>
public sealed class TestShop : ArchiveStore<TestShop, RTSPVPShopData>
{
    private const int Places = 9;

    protected override RTSPVPShopData CreateData()
    {
        var data = base.CreateData();
        (data.RefreshTimestamp, data.Seed) = (TimeHelper.GetTimeStamp(), PVPShop.GetRandomSeed());
        for (var place = 0; place < Places; place++)
        {
            data.BuyWareCount.Add(0);
            data.RandomWareIds.Add(0);
        }

        return data;
    }
}
