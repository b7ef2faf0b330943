namespace Game.Modes.Fishing;

/// <summary>Everybody by the kinds of catch in their book.</summary>
public sealed class FishRankBoard() : RankBoard<FishRank>(RankType.FISH, "fishillustrationrank")
{
    public override bool IsInRanksTab => true;

    public override void ShowPlayer(string uid) => GameRequest.Plain.Get<FisherInfoModel>(
        "showfishinfo", info => UIManager.GetInstance().Open<UIFisherInfoView>(new UIFisherInfoModel(info)), ("playerId", uid));
}
