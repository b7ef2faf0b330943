namespace Game.Modes.Manor;

/// <summary>A chance card, and what it gives or, below 0, takes.</summary>
public sealed class UIManorChanceGPModel(ManorEventTableData card, long amount) : UIModel
{
    public ManorEventTableData eventTD { get; } = card;

    public long awardRealNum { get; } = amount;

    /// <summary>Draws a card; its amount is owed from now on.</summary>
    public static UIManorChanceGPModel Draw()
    {
        var card = ManorTableDatas.GetRandomManorEvent();
        var amount = card.Amount(ManorHelper.GetAverageArriveOutput(), ManorSystem.GetInstance().ODDS);
        ManorProxy.CurrentStorageHelper.Owe(card.RewardType, amount);
        MSG_MANOR_TRIGGER_CHACE_GP_ONCE_TIME.Post();
        if (card.RewardType == GameConstants.CURRENCY_TYPE_MANOR_COIN && amount != 0)
        {
            BIEventHelper.SendManorMoneyEvent(
                amount > 0 ? BIEventEnum.eManorCoinObtainPass.ChanceGP_Plus : BIEventEnum.eManorCoinObtainPass.ChanceGP_Minus, amount);
        }

        return new UIManorChanceGPModel(card, amount);
    }
}
