/*
 * Carries the report of a lord fight to the result screen and remembers in From where the fight
 * began, so that ReopenScreens can lead the player back there.
 */
namespace Game.Modes.Lord;

/// <summary>The outcome of a conquest, a revolt or a rescue.</summary>
public sealed class UILordFightModel : FightResultModel
{
    private const int LoveConfig = 445;

    public UILordFightModel(StoryReport report, AttackType type, bool isFromPlayerInfo)
        : base(report)
    {
        // Only a conquest looks at isFromPlayerInfo; a rescue and a revolt have one origin each.
        From = type switch
        {
            AttackType.save => ArenaFromType.LordHelp,
            AttackType.revolt => ArenaFromType.LordMain,
            _ => isFromPlayerInfo ? ArenaFromType.LordPlayerInfo : ArenaFromType.LordPlayer,
        };
        // Only a rescue that was won earns hearts.
        Bonus = report.Success && type == AttackType.save ? ("icon-heart", BaseConfig.Int(LoveConfig)) : null;
    }

    public override void ShowResult() => UIManager.GetInstance().Open<UILordResultView>(this);

    /// <summary>
    /// The main view opens first, then the list that the fight came from. A revolt or a fight from
    /// a player's info ends at the main view.
    /// </summary>
    public override void ReopenScreens()
    {
        UIManager.GetInstance().Open<UILordMainView>();
        if (From == ArenaFromType.LordPlayer)
        {
            LordProxy.GetInstance().OnGetSlave();
        }
        else if (From == ArenaFromType.LordHelp)
        {
            LordProxy.GetInstance().OnClickHelp();
        }
    }
}
