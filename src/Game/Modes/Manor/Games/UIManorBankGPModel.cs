namespace Game.Modes.Manor;

/// <summary>A game at the bank: the prizes in the order in which the cards will show them, and what each prize pays.</summary>
public sealed class UIManorBankGPModel(List<int> prizes, long[] awards) : UIModel
{
    public const int Cards = 12;
    private const int Kinds = 3;

    public List<int> Prizes { get; } = prizes;

    public long[] Awards { get; } = awards;

    /// <summary>Decides a game; its prize is owed from now on.</summary>
    public static UIManorBankGPModel Deal()
    {
        var period = ManorProxy.CurrentStorageHelper;
        (var prizes, period.BankGP_Parameter) = ManorTableDatas.GetBankSequence(period.BankGP_Parameter);
        var odds = ManorSystem.GetInstance().ODDS;
        var output = ManorHelper.GetAverageArriveOutput() * odds;
        long[] awards = [.. Enumerable.Range(ManorConfig.FirstBankPrize, Kinds).Select(config => ManorItemLogic.Share(config, odds))];
        var award = awards[prizes[^1] - 1];
        period.Owe(BaseConfig.Int(ManorConfig.FirstBankPrize), award);
        BIEventHelper.SendManorMoneyEvent(output, BIEventEnum.eManorCoinObtainPass.BankGP, award);
        BIEventHelper.SendManorBankEvent(output, Cards - prizes.Count, prizes[^1]);
        return new UIManorBankGPModel(prizes, awards);
    }
}
