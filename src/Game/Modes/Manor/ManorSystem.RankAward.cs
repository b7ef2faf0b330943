namespace Game.Modes.Manor;

/// <content>The rank awards of the periods that are over.</content>
public sealed partial class ManorSystem
{
    /// <summary>The oldest period whose rank award has not been collected.</summary>
    public RTSManor? PendingAward => Store.Data.ManorDatas.Values().FirstOrDefault(period => period.IsClosed);

    /// <summary>Hands out the pending awards one after another.</summary>
    public void CollectRankAward()
    {
        if (PendingAward is not { } closed)
        {
            return;
        }

        // The award is granted and the record deleted in one step, so that closing the game can neither lose nor repeat it.
        const CurrencyObtainPass Pass = CurrencyObtainPass.庄园活动;
        var award = DropSystem.GetInstance().Drop(new ManorRankBoard().GetDropByRank(closed.Ranking), Pass);
        Store.DeleteItemData(closed.ActivityID);
        var rank = closed.Ranking > ManorRankBoard.LastPlainRank ? UIUniversalAwardModel.Unplaced : closed.Ranking;
        UIManager.GetInstance().Open<UIUniversalAwardView>(new UIUniversalAwardModel(rank, award, Pass)
        {
            IsGranted = true,
            OnCollectionCB = PendingAward != null ? CollectRankAward : null,
        });
    }
}
