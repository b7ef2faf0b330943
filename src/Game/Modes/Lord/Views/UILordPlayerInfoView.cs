/*
 * Shows one player's place in the lord system: the player, their lord if there is one, and their
 * slaves. RefreshLocalizationFunction redraws the whole window from the model and runs again each
 * second while it is open, so that protection times and the offered action keep up. Each pass
 * first stores the viewer's team power in _ownPower, since ShowPlayer and ShowOther both hand it
 * to their rows.
 */
namespace Game.Modes.Lord;

/// <summary>Another player with their lord and their slaves, and the way to conquer them or rise against them.</summary>
public sealed class UILordPlayerInfoView : UIBaseView<UILordPlayerInfoComponents, UILordPlayerInfoModel>
{
    private OperationData _ownPower;

    private static LordProxy Lord => LordProxy.GetInstance();

    private LordSlaveInfo Relation => Model.lordSlaveInfo;

    /// <summary>
    /// Player 1 is the lord, player 2 the one shown, and players 3 to 7 are the slaves.
    /// </summary>
    public override UIModel CreateSample() => new UILordPlayerInfoModel(new ServerRank(), new()
    {
        Result = ApiResult.Success,
        SelfInfo = LordSamples.Player(2),
        LordInfo = LordSamples.Player(1),
        SlaveInfo = [.. Enumerable.Range(3, 5).Select(LordSamples.Player)],
    });

    protected override void OnOpenFunction()
    {
        OpenScope.EverySecond(RefreshLocalizationFunction);

        // A tapped head opens that player's info, which may lie under this window.
        UIManager.GetInstance().Close<UIPlayerInfoView>();
    }

    protected override void RefreshLocalizationFunction()
    {
        _ownPower = Lord.TeamPower;
        ShowPlayer();
        Ui.LordRow.Active = Ui.LordTitle.Active = Relation.LordInfo != null;
        if (Relation.LordInfo is { } lord)
        {
            // The payer of the tribute is the lower side: here the shown player, below each slave.
            ShowOther(Ui.LordRow, lord, "奴隶系统标题5", payer: Relation.SelfInfo);
        }

        Ui.NoSlaves.Active = Relation.SlaveInfo.Count == 0;
        Ui.Slaves.Show(Relation.SlaveInfo, (line, slave) => ShowOther(line.Row, slave, "奴隶系统标题6", payer: slave));
    }

    private void ShowOther(RivalRow row, SlavePlayerInfo other, string key, SlavePlayerInfo payer)
    {
        // Opening a profile from a row closes this window, as OnOpenFunction closes the profile,
        // so the two do not pile up.
        row.OnProfileShown = CloseSelf;
        row.ShowPlayer(other, _ownPower);
        row.ShowTribute(key, payer);
        if (other.ProtectionLeft() > 0)
        {
            row.ShowProtection(other);
        }
    }

    private void ShowPlayer()
    {
        var (player, slaves) = (Relation.SelfInfo, Relation.SlaveInfo.Count);
        Ui.Player.ShowPlayer(player, _ownPower);
        Ui.Player.ShowLine(
            "icon-ft-lord", $"{Localization.Format("奴隶系统标题3")} {slaves}/{LordProxy.GetMaxSlaveCount(player.StageId)}");
        // The order decides: protection rules out both fights, the viewer's own lord can only be
        // revolted against, and conquest is left for players who are neither the viewer nor a
        // slave of the viewer.
        if (player.ProtectionLeft() > 0)
        {
            Ui.Player.ShowProtection(player);
        }
        else if (player.Uid == Lord.GetLordUid())
        {
            Ui.Player.ShowAction("奴隶系统按钮文本4", RivalRow.Hostile, () => Attack(player, AttackType.revolt), RivalRow.RevoltIcon);
        }
        else if (player.Uid != User.UserID && player.LordUid != User.UserID && !Lord.isMySlave(player.Uid))
        {
            Ui.Player.ShowAction("奴隶系统按钮文本5", RivalRow.Attack, () => Attack(player, AttackType.conquer), RivalRow.ConquerIcon);
        }
    }

    private void Attack(SlavePlayerInfo player, AttackType type) => Lord.Attack(player, type, fromRow: Model.serverRank);
}
