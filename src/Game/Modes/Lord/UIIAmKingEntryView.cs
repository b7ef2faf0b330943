/*
 * Keeps the map banner in step with LordProxy: it draws once on opening and again on each message
 * about the relation or the slaves, until OnClose ends the listening. A tap reports the entry and
 * leaves the rest to Lord.Enter.
 */
namespace Game.Modes.Lord;

/// <summary>The lord feature's banner on the big map, with the number of slaves and the player's lord.</summary>
public sealed class UIIAmKingEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    private readonly LordBannerHeadComponents _lord = LordBannerHeadComponents.Create(banner.Extras);
    /// <summary>
    /// Holds both subscriptions made in OnOpen; disposing it in OnClose stops the redraws.
    /// </summary>
    private readonly Scope _shown = new();

    protected override bool HasRedpoint => Lord.ShowRed();

    private static LordProxy Lord => LordProxy.GetInstance();

    public override void OnOpen()
    {
        MSG_LORD_REFRESH_ALL.Listen(_shown, Refresh);
        MSG_LORD_REFRESH_SLAVELIST.Listen(_shown, Refresh);
        Refresh();
    }

    public override void OnClose() => _shown.Dispose();

    protected override void OnEnter()
    {
        BIEventHelper.SendSlaveJoin();
        Lord.Enter(static () => Player.GetInstance().SetPlayerFlag_Daily(Player.PLAYER_DAILY_LORD_KING_ATTACKCOUNT, true));
    }

    private void Refresh()
    {
        Banner.ShowRank("奴隶系统标题3", $"{Lord.SlaveCount}/{LordProxy.GetMaxSlaveCount()}", "icon-ft-lord");
        // The lord's head is hidden while there is no lord or no relation has been loaded; its
        // fields are then left as they were.
        _lord.Root.Active = Lord.LordSlaveInfo?.LordInfo != null;
        if (Lord.LordSlaveInfo?.LordInfo is { } lord)
        {
            _lord.Head.Show(PlayerLook.Of(lord.Uid, lord));
            _lord.PlayerName.Show(PlayerLook.Of(lord.Uid, lord));
            _lord.Power.Text = UIHelper.FormatAmount((OperationData)lord.FightPower);
            _lord.Stage.Text = lord.GetInfo();
        }
    }
}
