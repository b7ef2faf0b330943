namespace Game.Modes.StarryBase;

/// <summary>One star: who holds it and with whom, what it has brought, and what the player can do about it.</summary>
public sealed class UIStarryBaseStarView : UIBaseView<UIStarryBaseStarComponents, UIStarryBaseStarModel>
{
    private static StarryBaseSystem Visit => StarryBaseSystem.GetInstance();

    private StarryBasePlayerInfoModel? Holder => Visit.roomData.HolderOf(Model.Star.ID);

    private bool IsOthers => Holder is { } holder && holder != Visit.Own;

    public override UIModel? CreateSample() => StarrySamples.Room(_ => new UIStarryBaseStarModel(Rows<StarryStar>.Get(4)));

    protected override void OnLoadedFunction()
    {
        Ui.Occupy.Clicked.Add(() => StarryBaseActions.Occupy(Model.Star));
        Ui.EndOccupy.Clicked.Add(StarryBaseActions.EndOccupation);
        Ui.Shield.Clicked.Add(StarryBaseActions.TurnOnShield);
        Ui.Steal.Clicked.Add(() => StarryBaseActions.Steal(Holder!));
        Ui.Seize.Clicked.Add(() => StarryBaseActions.Seize(Holder!));
        Ui.Lineup.Clicked.Add(OnClickLineupButton);
        Ui.WarReport.Clicked.Add(() => UIManager.GetInstance().Open<UIStarryBaseWarReportView>(new UIStarryBaseStarPopupModel(Visit.Own)));
        Ui.Rules.Clicked.Add(() => UIManager.GetInstance().Open<UIInfoTextScrollView>(
            new UIInfoTextScrollModel { TitleKey = "据点弹窗key09", ContentKey = "据点弹窗key26" }));
        Ui.Player.HeadButton.Clicked.Add(() => UIRankInfo.ShowProfile(RankType.STARRYBASE, Holder?.UserId));
    }

    protected override void OnOpenFunction()
    {
        Visit.RoomChanged.Add(OpenScope, RefreshLocalizationFunction);
        OpenScope.EverySecond(ShowState);
    }

    protected override void RefreshLocalizationFunction()
    {
        var (holder, kind) = (Holder, Model.Star.Kind);
        var shown = holder ?? Visit.Own;
        Ui.Panel.Title.Key = holder == null ? "据点信息界面key01" : IsOthers ? "据点信息界面key03" : "据点信息界面key02";
        Ui.Planet.Show(kind.iconName);
        Ui.Favoured.Text = kind.IsCommon ? "" : $"{Localization.Format("据点信息界面key04")} {kind.ConstellationIcons}";
        Ui.Rate.Text =
            $"{StarryBasePlayerInfoModelHelper.Coin}{kind.Rate_Output_SpeicalTier(shown.Tier)}/h {kind.BonusText(shown.Defenders)}";
        Ui.Player.RefreshUI(shown.Look, (OperationData)shown.RoleFightData);
        Ui.LineupTitle.Key = IsOthers ? "据点信息界面key15" : "据点信息界面key14";
        Ui.Lineup.Key = IsOthers ? "starry_attackers" : "starry_change";
        Ui.Slots.Show([.. Enumerable.Range(0, StarryBaseSystem.DefensiveRoleQuantity)], (slot, place) =>
        {
            var hero = shown.RoleDatas_protect.ElementAtOrDefault(place);
            var role = RoleTableDatas.GetInstance().GetRoleTableData((int)(hero?.ItemId ?? 0));
            slot.Root.Show(role?.backgroundAsset ?? "ui-item-empty");
            slot.Figure.Figure = role?.spineAsset ?? "";
            slot.Level.Text = role == null ? "" : RoleTexts.Level((int)hero!.PropLevel);
            UIHelper.SetImage(slot.Sign, role?.collectionIcon);
        });
        ShowState();
    }

    private void ShowState()
    {
        var holder = Holder;
        var (isMine, isProtected) = (holder != null && !IsOthers, holder is { IsProtect: true });
        Ui.Occupy.Active = holder == null;
        Ui.Held.Active = holder != null;
        Ui.EndOccupy.Active = Ui.WarReport.Active = isMine;
        Ui.Shield.Active = isMine && !isProtected;
        Ui.Steal.Active = IsOthers;
        Ui.Seize.Active = IsOthers && !isProtected;
        Ui.Dome.Active = Ui.ShieldTime.Active = isProtected;
        Ui.StealPrice.Text = Ui.SeizePrice.Text = StarryTicket.Attack.PriceText;
        Ui.ShieldPrice.Text = StarryTicket.Shield.PriceText;
        Ui.Tips.Format(
            IsOthers ? isProtected ? "据点信息界面key17" : "据点信息界面key16" : isProtected ? "据点信息界面key09" : "据点信息界面key08",
            MathF.Round(Model.Star.Kind.profitRatio_Theft * 100));
        if (holder != null)
        {
            var shieldLeft = holder.OpenShieldTime + StarryBaseSystem.ShieldEffectiveTime - TimeHelper.GetTimeStamp_UTC();
            Ui.ShieldTime.Text = TimeHelper.GetHaveHourTimeFormat((int)Math.Max(0, shieldLeft));
            Ui.Held.Show(holder);
        }
    }

    private void OnClickLineupButton()
    {
        if (IsOthers)
        {
            StarryBaseSystem.OpenAttackingRolesSelectView();
            return;
        }

        StarryBaseSystem.OpenDefensiveRolesSelectView(Model.Star.Type);
    }
}
