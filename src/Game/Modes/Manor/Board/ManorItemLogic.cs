/*
 * Carries out what a square means for the player's turn. OnTrigger picks a payment, a pop-up or a
 * longer sequence by kind and yields it, so that the turn goes on only when it is over. Changes of
 * the purse are raised on the map system's Paid signal and boosts on Doubling; ManorBoard listens
 * to both and does the showing. OnClick stands apart from the turn: it opens a window or shows a
 * hint, and neither waits nor pays.
 */
using System.Collections;
using static Game.Core.BIEventEnum;
using static Game.Modes.Manor.ManorItemLogicType;

namespace Game.Modes.Manor;

using Cell = (int X, int Y);

/// <summary>What each kind of square does when the piece passes it, stops on it, or the player taps it.</summary>
public static class ManorItemLogic
{
    /// <summary>How long the camera rests on a boosted building, and how long it takes to return.</summary>
    private const float ReturnSeconds = 0.6f + 1.68f;
    private const float PauseSeconds = 1;
    private const int Coin = GameConstants.CURRENCY_TYPE_MANOR_COIN;

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    private static ManorMapSystem Board => ManorMapSystem.GetInstance();

    private static int Odds => ManorSystem.GetInstance().ODDS;

    /// <summary>The second parameter of a row as a factor of the average output.</summary>
    public static long Share(int config, int odds = 1) => (long)(BaseConfig.Float(config, 2) * ManorHelper.GetAverageArriveOutput() * odds);

    /// <summary>Opens a pop-up, and is done when it has had its turn and has closed.</summary>
    public static Wait Visit<TView>(UIModel? model = null) where TView : UIBaseView, new()
    {
        // A model is needed even for views without data, because the wait below follows the pop-up
        // through its queue state.
        model ??= new UIModel();
        UIManager.GetInstance().Open<TView>(model);
        // Both conditions count: a pop-up still in the queue is not open yet, so checking the
        // panel alone would end the wait before the player had seen it.
        return Wait.Until(() => model.enterQueueState == UIModel.EnterQueueState.None && !UIManager.GetInstance().PanelIsOpen<TView>());
    }

    public static void OnPassOver(RTSManorItem start)
    {
        // Sent before the payment, so that the event reports the coins held until then.
        BIEventHelper.SendManorMoneyEvent(eManorCoinObtainPass.StartingPoint, Share(ManorConfig.StartBonus));
        Pay(start.Cell(), BaseConfig.Int(ManorConfig.StartBonus), Share(ManorConfig.StartBonus));
    }

    public static IEnumerator OnTrigger(RTSManorItem square)
    {
        // The arms yield a wait, a nested coroutine or null, and null for an unlisted kind lets
        // the turn go on. Parking and welfare grow with the odds; the tax doesn't, and the negated
        // absolute value keeps it from ever becoming a gain. Share cuts off fractions: 0.5 of an
        // output of 301 is 150 at odds of 1.
        yield return square.Kind() switch
        {
            BaseBuilding => OnPlot(square),
            ManorItemLogicType.Building => OnBuilding(square),
            Challenge => OnChallenge(square),
            Bank => Visit<UIManorBankGPView>(UIManorBankGPModel.Deal()),
            Prison => Visit<UIManorPrisonGPView>(UIManorPrisonGPModel.Throw()),
            Chance => Visit<UIManorChanceGPView>(UIManorChanceGPModel.Draw()),
            Parking => PayRow(square, ManorConfig.Parking, BaseConfig.Int(ManorConfig.Parking, 2) * Odds),
            SocialWelfare => PayRow(square, ManorConfig.SocialWelfare, Share(ManorConfig.SocialWelfare, Odds)),
            IndividualIncomeTax => PayRow(square, ManorConfig.IncomeTax, -Math.Abs(Share(ManorConfig.IncomeTax))),
            WelfareLottery => OnLottery(),
            SuperDoubling => OnDoubling(square),
            _ => (object?)null,
        };
        // Runs after the square's own wait, so whatever is still owed is paid, and shown on this
        // square, once its pop-up has closed.
        ManorPurse.PayOwed().ForEach(change => Board.Paid.Raise((square.Cell(), change)));
    }

    public static void OnClick(RTSManorItem square)
    {
        MSG_MANOR_CLICK_ITEM.Post(square.StorageID);
        var (views, model) = (UIManager.GetInstance(), new UIManorSquareModel(square));
        // A plot that can't be acted on fails the guard and falls to the default, where it gets
        // the hint of its kind.
        switch (square.Kind())
        {
            case BaseBuilding when Period.CanActOn(square):
                views.Open<UIManorBuildView>(model);
                break;
            case ManorItemLogicType.Building:
                views.Open<UIManorBuildingDetailView>(model);
                break;
            case Challenge:
                views.Open<UIManorChallengeGPView>(model);
                break;
            default:
                UICommonTools.ShowTips($"{square.Look().BuildingNameKey}_hint");
                break;
        }
    }

    private static Wait OnPlot(RTSManorItem plot)
    {
        // The event again goes before the payment; the coins are paid whether or not the player
        // then builds.
        BIEventHelper.SendManorMoneyEvent(eManorCoinObtainPass.StepOnPlot, BaseConfig.Int(ManorConfig.PlotCoins));
        Pay(plot.Cell(), Coin, BaseConfig.Int(ManorConfig.PlotCoins));
        return Visit<UIManorBuildView>(new UIManorSquareModel(plot));
    }

    private static IEnumerator OnBuilding(RTSManorItem building)
    {
        var output = ManorHelper.TryGetArriveOutputAndSendOutput(building);
        Board.Paid.Raise((building.Cell(), output));
        BIEventHelper.SendManorMoneyEvent(eManorCoinObtainPass.StepOnPlot, ManorPurse.Coins - output.Count);
        // A building at its highest level ends the turn after paying out. For others the pause
        // lets the coins be seen before the window opens.
        if (!ManorHelper.IsBuildingMaxLevel(building))
        {
            yield return Wait.Seconds(PauseSeconds);
            yield return Visit<UIManorBuildingDetailView>(new UIManorSquareModel(building));
        }
    }

    private static IEnumerator OnChallenge(RTSManorItem square)
    {
        // Stores the number of the current roll as the last time this kind came up; the lottery
        // and the doubling do the same.
        Period.LastChallengeIndex = Period.TotalNumberOfDiceRolled;
        yield return Visit<UIManorChallengeGPView>(new UIManorSquareModel(square));

        // A fight that comes about leaves the board; without one the turn goes on.
        yield return Wait.Until(() => !ManorSystem.GetInstance().IsChallenging);
    }

    private static Wait OnLottery()
    {
        Period.LastWelfareLotteryIndex = Period.TotalNumberOfDiceRolled;
        ManorWelfareLotteryGPController.Enter();
        return Visit<UIManorWelfareLotteryView>();
    }

    private static Wait? OnDoubling(RTSManorItem square)
    {
        Period.LastSuperDoublingIndex = Period.TotalNumberOfDiceRolled;
        // The roll is already noted at this point, even if there is no building to boost. The null
        // returned then makes OnTrigger go on without a wait.
        if (ManorSuperDoublingGPController.Boost(square) is not { } building)
        {
            UICommonTools.ShowTips("manor_nothing_to_double");
            return null;
        }

        Board.Doubling.Raise((square, building));
        // ManorBoard takes its flight time from the same method, so the two stay in step. The
        // added 0.6 seconds match its pause before looking back, and in the other 1.68 the camera
        // covers all but about 0.1% of the way.
        return Wait.Seconds(ManorSuperDoublingGPController.FlightSeconds(square, building) + ReturnSeconds);
    }

    private static Wait PayRow(RTSManorItem square, int config, long amount)
    {
        // The first parameter of the row is the currency; the amount comes from the caller because
        // its formula differs by square.
        Pay(square.Cell(), BaseConfig.Int(config), amount);
        return Wait.Seconds(ManorMapSystem.HopSeconds);
    }

    /// <summary>
    /// The board is told the change that the purse returns, not the amount asked for, and ShowPay
    /// chooses between coins and a fine by it.
    /// </summary>
    private static void Pay(Cell cell, int currency, long amount) => Board.Paid.Raise((cell, ManorPurse.Pay(currency, amount)));
}
