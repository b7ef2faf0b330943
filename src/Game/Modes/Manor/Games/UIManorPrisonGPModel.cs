/*
 * Decides a whole prison stay before the view shows any of it. The throws are drawn up front, the
 * reward or fine is recorded as owed, and the view only replays the list and pays the debt at its
 * end.
 */
namespace Game.Modes.Manor;

/// <summary>A stay in prison: the face to throw, the throws until it comes, and what either outcome pays.</summary>
public sealed class UIManorPrisonGPModel(int target, List<int> throws, long win, long loss) : UIModel
{
    public const int Tries = 3;

    public int targetDicePoints { get; } = target;

    public List<int> Throws { get; } = throws;

    public long awardCoinNum_win { get; } = win;

    public long awardCoinNum_lose { get; } = loss;

    /// <summary>
    /// The last throw is enough, as drawing stops at the first hit. Throw makes at least one, so
    /// the list is not empty.
    /// </summary>
    public bool victory => Throws[^1] == targetDicePoints;

    /// <summary>Decides a stay; its reward or fine is owed from now on.</summary>
    public static UIManorPrisonGPModel Throw()
    {
        var (target, throws) = (Face(), new List<int>());
        // For a target of 4, the throws may be 2, 4 and stop there as a win, or 2, 5, 1 as a loss.
        while (throws.Count < Tries && !throws.Contains(target))
        {
            throws.Add(Face());
        }

        // The cast comes before the product: a factor of 2.5 at odds of 3 gives 6, not 7.
        var win = (long)BaseConfig.Float(ManorConfig.PrisonWin, 2) * ManorSystem.GetInstance().ODDS;
        var stay = new UIManorPrisonGPModel(target, throws, win, ManorItemLogic.Share(ManorConfig.PrisonLoss));
        var (config, amount) = stay.victory ? (ManorConfig.PrisonWin, win) : (ManorConfig.PrisonLoss, stay.awardCoinNum_lose);
        ManorProxy.CurrentStorageHelper.Owe(BaseConfig.Int(config), amount);
        if (win < 0 && BaseConfig.Int(ManorConfig.PrisonWin) == GameConstants.CURRENCY_TYPE_MANOR_COIN)
        {
            BIEventHelper.SendManorMoneyEvent(BIEventEnum.eManorCoinObtainPass.PrisonGP_Minus, win);
        }

        // A win reports the throw that hit, 1 to 3; a loss reports 0.
        BIEventHelper.SendManorPrisonEvent(stay.victory ? throws.Count : 0);
        return stay;
    }

    private static int Face() => Rng.Source.Next(ManorDie.Faces) + 1;
}
