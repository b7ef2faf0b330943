namespace Game.Modes.StarryBase;

/// <summary>
/// The ladder of tiers, on which a promotion is shown; below it what the tier tapped yields and what its first ranks win.
/// </summary>
public sealed class UICommonTierView : UIBaseView<UICommonTierComponents, UICommonTierModel>
{
    private const int PromotionMilliseconds = 900;

    private int _marked;
    private int _chosen;

    protected override UICommonTierModel DefaultModel =>
        new(StarryBaseProxy.GetInstance().CurrentTier, StarryBaseProxy.GetInstance().CurrentTier);

    protected override void OnOpenFunction()
    {
        _marked = _chosen = Model.oldTier;
        if (Model.currentTier != Model.oldTier)
        {
            OpenScope.After(PromotionMilliseconds, () =>
            {
                _marked = _chosen = Model.currentTier;
                RefreshLocalizationFunction();
                Ui.Tiers[_marked - 1].Root.Bump(1.5f);
                UIManager.GetInstance().PlayOneShot("level-up");
            });
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Tiers.Show(Rows<StarryTier>.All, (cell, tier) =>
        {
            cell.Root.Show(tier.ID == _marked ? "ui-item-legendary" : "ui-item-epic");
            cell.Medal.Show(tier.Icon);
            cell.Title.Key = tier.NameKey;
            cell.Ring.Active = tier.ID == _chosen;
            cell.Passed.Active = tier.ID < _marked;
            cell.Best.Active = tier.ID > Model.currentTier && tier.ID == PlayerInfoProxy.GetInstance().StarryBaseTopTier;
            cell.Root.Clicked.Set(() =>
            {
                _chosen = tier.ID;
                RefreshLocalizationFunction();
            });
        });
        var chosen = StarryTier.Of(_chosen);
        Ui.Rates.Format("段位详情key001", StarryBasePlayerInfoModelHelper.Coin, chosen.BaseStar, chosen.SpecialStar);
        Ui.Prizes.Show([1, 2, 3], (line, rank) =>
        {
            line.Rank.Show(rank);
            line.Items.ShowDrop(StarryRankReward.GetDropByRank(rank, _chosen));
        });
    }
}
