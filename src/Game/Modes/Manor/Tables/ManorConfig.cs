/*
 * Names the rows that the manor reads from the base configuration, so that callers such as the
 * dice panel pass a name to BaseConfig instead of a number. Each value has to equal the id of its
 * row in the table; renumbering one side alone makes the lookup miss or read another setting.
 */
namespace Game.Modes.Manor;

/// <summary>The manor's rows of "baseconfig".</summary>
public static class ManorConfig
{
    public const int TopRung = 342;
    public const int Dice = 1004801;
    public const int GuardLevels = 1004802;
    public const int OutputHours = 1004803;
    public const int StartBonus = 1004804;
    public const int Parking = 1004805;
    public const int Odds = 1004806;
    public const int PrisonWin = 1004807;
    /// <summary>
    /// The next named row is 1004813, so 1004811 and 1004812 have no name here.
    /// </summary>
    public const int FirstBankPrize = 1004810;
    public const int PrisonLoss = 1004813;
    public const int BankIcons = 1004814;
    public const int PlotCoins = 1004815;
    public const int NewbieRolls = 1004816;
    public const int ChallengeInterval = 1004817;
    public const int SocialWelfare = 1004818;
    public const int IncomeTax = 1004819;
    public const int Doubling = 1004820;
    public const int TicketPrice = 1004821;
    public const int LotteryAwards = 1004822;
    public const int LotteryTurns = 1004823;
    public const int LotterySureWin = 1004824;
    public const int DoublingInterval = 1004825;
    public const int LotteryInterval = 1004826;
    public const int Vip = 10056008;
}
