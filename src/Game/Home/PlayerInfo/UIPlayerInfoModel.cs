namespace Game.Home;

/// <summary>Another player's record for the info view; null while it has not arrived.</summary>
public sealed class UIPlayerInfoModel(PvpPlayerInfoModel? model, RankType rankType) : UIModel
{
    public PvpPlayerInfoModel? pvpPlayerInfoModel { get; } = model;

    public RankType rankType { get; } = rankType;
}
