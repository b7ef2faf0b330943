namespace Game.Roles;

/// <summary>The store of the main game's growth levels.</summary>
public sealed class AttributeGrowthProxy : ArchiveStore<AttributeGrowthProxy, RTSAttributeGrowthData>
{
    public AttributeGrowthProxyLogic Logic { get; } = new();

    public override void OnFinished() => Logic.PassInStorageData(Data, isMainLevel: true);
}
