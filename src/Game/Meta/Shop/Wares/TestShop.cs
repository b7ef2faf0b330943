namespace Game.Meta;

/// <summary>A currency shop that belongs to no feature; its record is kept with the others.</summary>
public sealed class TestShop : ArchiveStore<TestShop, RTSPVPShopData>
{
    protected override RTSPVPShopData CreateData() => base.CreateData().Begin();
}
