/*
 * Chooses the points of each roll and counts the rolls. InitNewbie has to run before Random: with
 * an empty sequence NewbiePoints would mark the scripted lap as finished for good, and Aim would
 * find no interval.
 */
using static Game.Modes.Manor.ManorItemLogicType;

namespace Game.Modes.Manor;

/// <content>The points of a roll: a scripted first lap; then aimed at a kind of square that is overdue; else chance.</content>
public sealed partial class UIManorMain_DicePanelView
{
    private const int LeastPoints = 2;

    private readonly List<int> _newbiePoints = [];
    private readonly Dictionary<ManorItemLogicType, int> _intervals = [];

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    private static void LogFault(string what, string text) =>
        DebugLog.Error($" >>>> UIManorMain_DicePanelView.InitNewbie {what}配置错误 [{text}]");

    private void InitNewbie()
    {
        // ReadInterval stores an entry even for a faulty text, so a filled table means the work is
        // done; a second run would append the sequence again.
        if (_intervals.Count > 0)
        {
            return;
        }

        foreach (var piece in BaseConfig.Text(ManorConfig.NewbieRolls).Split(CellParser.ListDelimiter))
        {
            // A piece that two dice cannot show is logged and left out, which shortens the
            // sequence by one roll.
            if (int.TryParse(piece, out var points) && points is >= LeastPoints and <= 2 * ManorDie.Faces)
            {
                _newbiePoints.Add(points);
            }
            else
            {
                LogFault("新手序列", piece);
            }
        }

        ReadInterval(Challenge, ManorConfig.ChallengeInterval, "挑战间隔");
        ReadInterval(WelfareLottery, ManorConfig.LotteryInterval, "福利彩票间隔");
        ReadInterval(SuperDoubling, ManorConfig.DoublingInterval, "超级加倍间隔");
    }

    private void ReadInterval(ManorItemLogicType kind, int config, string name)
    {
        if (!int.TryParse(BaseConfig.Text(config), out var rolls))
        {
            // An unreadable interval is in effect never reached, so that kind is left to chance.
            rolls = int.MaxValue;
            LogFault(name, BaseConfig.Text(config));
        }

        _intervals[kind] = rolls;
    }

    /// <summary>
    /// The first source with an answer wins, so when several kinds are due the lottery goes before
    /// doubling, and doubling before a challenge.
    /// </summary>
    private int Random()
    {
        var points = NewbiePoints()
            ?? Aim(WelfareLottery, Period.LastWelfareLotteryIndex)
            ?? Aim(SuperDoubling, Period.LastSuperDoublingIndex)
            ?? Aim(Challenge, Period.LastChallengeIndex)
            ?? Rng.Source.Next(LeastPoints, ManorSystem.Max_Dice_Points);
        // Counted after the choice, so the choice sees the number of earlier rolls, 0 for the
        // first.
        Period.TotalNumberOfDiceRolled++;
        return points;
    }

    private int? NewbiePoints()
    {
        var profile = PlayerInfoProxy.GetInstance();
        // The flag is only raised here, never lowered. With 5 scripted rolls, counts 0 to 4 read
        // the list and count 5 raises the flag, which also keeps the index below in range.
        profile.ManorNewbieFlag |= Period.TotalNumberOfDiceRolled >= _newbiePoints.Count;
        return profile.ManorNewbieFlag ? null : _newbiePoints[Period.TotalNumberOfDiceRolled];
    }

    private int? Aim(ManorItemLogicType kind, int lastLanding)
    {
        // With an interval of 8 and a last landing at 10, the kind is due from count 18 on.
        var isDue = Period.TotalNumberOfDiceRolled - lastLanding >= _intervals[kind];
        // A due kind with no square in reach gives null, so the next source is asked; it stays due
        // for the following roll.
        return isDue && ManorMapSystem.GetNextTargetItemOffset(kind, ManorSystem.Max_Dice_Points, LeastPoints) is > 0 and var steps
            ? steps
            : null;
    }
}
