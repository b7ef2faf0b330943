/*
 * Presents the result of a rocket run. Opening builds the award cards and reveals them one after
 * another while the list scrolls along; closing resets the award calculation and sends party coins
 * flying from their cards.
 */
using Game.Events.Activities;
using static Game.Config.GameConstants;

namespace Game.Modes.Dungeons;

/// <summary>The damage of a rocket run and what its boxes held. All of it has been granted already.</summary>
public sealed class UIRocketInstanceAwardDispalyView : UIBaseView<UIRocketInstanceAwardDispalyComponents, UIRocketInstanceAwardDispalyModel>
{
    private const float CardSeconds = 0.066f;

    public override UIModel CreateSample() => new UIRocketInstanceAwardDispalyModel(
        Longest.Amount,
        new Dictionary<int, long> { [CURRENCY_TYPE_PECULIARITY] = 24, [CURRENCY_TYPE_EXP_CRYSTAL] = 120, [CURRENCY_TYPE_ORE] = 60 });

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        // Sorted by id, because a dictionary promises no order.
        Ui.Awards.Show([.. Model.awardPropID_CountDic.OrderBy(award => award.Key)
            .Select(award => DropResultItem.OfID(award.Key, award.Value))]);
        // A single row is centred; with 5 columns, 3 cards sit in the middle and 7 start at the
        // edge.
        Ui.Awards.Justify = Ui.Awards.Cards.Count <= Ui.Awards.Columns ? Align.Center : Align.Start;
        Ui.Well.Active = Ui.Awards.Cards.Count > 0;
        Ui.Scroller.Offset = Vector2.Zero;
        // Lasts as long as the cards take to appear, 0.66 seconds for 10. Without awards it counts
        // one card, so the time is not zero.
        Ui.Scroller.GlideTo(Ui.Scroller.MaxOffset, Math.Max(1, Ui.Awards.Cards.Count) * CardSeconds).OwnedBy(OpenScope);
        foreach (var (index, card) in Ui.Awards.Cards.Index())
        {
            card.Root.Reveal(index * CardSeconds);
        }
    }

    protected override void RefreshLocalizationFunction() => Ui.Damage.Format("战斗结算界面key02", Model.damageAmountOD.ToString(2));

    protected override void OnCloseFunction()
    {
        RocketInstanceAwardCalculate.GetInstance().Reset();
        foreach (var card in Ui.Awards.Cards.Select(parts => parts.Root))
        {
            // Just the coins listed by the party event fly; other awards close quietly.
            if (ActivityCopyPartyProxy.GetInstance().CoinLimitDic.ContainsKey(card.Item!.ID))
            {
                card.Fly(card.Item.Count32);
            }
        }
    }
}
