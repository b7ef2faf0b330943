namespace Game.Modes.Fishing;

/// <summary>Everybody by the kinds of catch in their book.</summary>
public sealed class FishRankBoard() : RankBoard<FishRank>(RankType.FISH, "fishillustrationrank")
{
    public override bool IsInRanksTab => true;

    public override void ShowPlayer(string uid) => NetWorkHelper.Request<FisherInfoModel>("showfishinfo",
        info => UIManager.GetInstance().Open<UIFisherInfoView>(new UIFisherInfoModel(info)),
        () => UICommonTools.ShowTips("tips文字key18"), ("playerId", uid));
}
