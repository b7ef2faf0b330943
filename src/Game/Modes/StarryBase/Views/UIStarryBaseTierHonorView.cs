/*
 * Lets the player leaf through the medals while a panel shows the yields and prizes of the chosen
 * tier. Medals count from 0 and tiers from 1, so the switch handler adds 1 and the slide subtracts
 * 1. RefreshMsgPanel fills the panel both after a switch and at a localisation refresh.
 */
namespace Game.Modes.StarryBase;

/// <summary>The medals of the tiers to leaf through, with what the stars of each yield and what its first ranks win.</summary>
public sealed class UIStarryBaseTierHonorView : UIBaseView<UIStarryBaseTierHonorComponents, UIStarryBaseTierHonorModel>
{
    private const int TiersInAGroup = 3;
    private const int PrizesShown = 3;

    /// <summary>
    /// The tier on the panel, kept so that a localisation refresh stays with the tier the player
    /// has leafed to.
    /// </summary>
    private int _tier;

    protected override UIStarryBaseTierHonorModel DefaultModel => new(StarryBaseProxy.GetInstance().CurrentTier);

    protected override void OnLoadedFunction()
    {
        Ui.Medals.OnSwitchTarget.Add(index => RefreshMsgPanel(index + 1));
        Ui.Previous.Clicked.Add(() => Ui.Medals.Step(-1));
        Ui.Next.Clicked.Add(() => Ui.Medals.Step(1));
    }

    protected override void OnOpenFunction()
    {
        _tier = Model.Tier;
        // Tiers 1 to 3 fall in group 0 and 4 to 6 in group 1; from 7 on neither mark shows.
        // Leafing does not move the marks.
        var group = (_tier - 1) / TiersInAGroup;
        (Ui.NowLow.Active, Ui.NowHigh.Active) = (group == 0, group == 1);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Items.Show(Rows<StarryTier>.All, (item, tier) =>
        {
            item.Icon.Show(tier.Icon);
            item.Stage.Show($"{tier.Icon}_a");
            item.Title.Key = tier.NameKey;
        });
        RefreshMsgPanel(_tier);
    }

    protected override void OnOpenAnimationDoneFunction() => Ui.Medals.SlideToTarget(Model.Tier - 1);

    protected override void OnCloseFunction() => Model.OnCloseCB?.Invoke();

    private void RefreshMsgPanel(int tier)
    {
        _tier = tier;
        var row = Rows<StarryTier>.Find(tier);
        // A tier without a row shows 0/h for both rates.
        Ui.SpecialStarRate.Text = $"{row?.SpecialStar ?? 0}/h";
        Ui.CommonStarRate.Text = $"{row?.BaseStar ?? 0}/h";
        Ui.RankAwards.Show([1, 2, 3], (line, rank) =>
        {
            line.Rank.Show(rank);
            // The prize depends on rank and tier together, so the three lines are worked out again
            // for each tier.
            var prize = DropSystem.GetInstance().GetPossibleDrop(StarryBaseProxy.GetInstance().GetDropByRank(rank, tier));
            line.Items.Show([.. prize.Items.Take(PrizesShown)]);
        });
    }
}
