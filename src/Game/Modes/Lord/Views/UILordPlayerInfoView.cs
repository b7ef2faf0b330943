namespace Game.Modes.Lord;

/// <summary>Another player with their lord and their slaves, and the way to conquer them or rise against them.</summary>
public sealed class UILordPlayerInfoView : UIBaseView<UILordPlayerInfoComponents, UILordPlayerInfoModel>
{
    private OperationData _ownPower;

    private static LordProxy Lord => LordProxy.GetInstance();

    private LordSlaveInfo Relation => Model.lordSlaveInfo;

    public override UIModel CreateSample() => new UILordPlayerInfoModel(new ServerRank(), new()
    {
        Result = ApiResult.Success,
        SelfInfo = new() { Uid = "1", NickName = "Biscuit", LeaderId = 104, LordUid = "2" },
        LordInfo = new() { Uid = "2", NickName = "Thunder Toes", LeaderId = 111 },
    });

    protected override void OnLoadedFunction() => Ui.LordRow.OnProfileShown = CloseSelf;

    protected override void OnOpenFunction()
    {
        OpenScope.EverySecond(ShowPlayer);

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
            Ui.LordRow.ShowPlayer(lord, _ownPower);
            Ui.LordRow.ShowTribute("奴隶系统标题5", Relation.SelfInfo);
        }

        Ui.NoSlaves.Active = Relation.SlaveInfo.Count == 0;
        Ui.Slaves.Show(Relation.SlaveInfo, (line, slave) =>
        {
            line.Row.OnProfileShown = CloseSelf;
            line.Row.ShowPlayer(slave, _ownPower);
            line.Row.ShowTribute("奴隶系统标题6", slave);
        });
    }

    private void ShowPlayer()
    {
        var player = Relation.SelfInfo;
        Ui.Player.ShowPlayer(player, _ownPower);
        Ui.Player.ShowLine(
            "icon-ft-lord", $"{Localization.Format("奴隶系统标题3")} {Relation.SlaveInfo.Count}/{LordProxy.GetMaxSlaveCount(player.StageId)}");
        if (player.ProtectionLeft() > 0)
        {
            Ui.Player.ShowProtection(player);
        }
        else if (player.Uid == Lord.GetLordUid())
        {
            Ui.Player.ShowAction("奴隶系统按钮文本4", RivalRow.Hostile, () => Attack(player, AttackType.revolt));
        }
        else if (player.Uid != User.UserID && player.LordUid != User.UserID && !Lord.isMySlave(player.Uid))
        {
            Ui.Player.ShowAction("奴隶系统按钮文本5", RivalRow.Attack, () => Attack(player, AttackType.conquer));
        }
    }

    private void Attack(SlavePlayerInfo player, AttackType type) => Lord.Attack(player, type, fromRow: Model.serverRank);
}
