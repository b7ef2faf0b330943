/*
 * Picks a lineup for the PvP-power modes through a TeamDraft that edits the model's list in place.
 * Loading wires the draft and the buttons; opening gives the draft the current model's places and
 * list, and its Changed signal then redraws the power and the star bonus. Saving hands over
 * through Model.Finish, while dismissing only closes the view and runs the close callback.
 */
using Game.Modes.StarryBase;

namespace Game.Roles;

/// <summary>The lineup picker of the modes that fight by PvP power. It stores nothing: the opener gets the result.</summary>
public sealed class UIStarryBaseChooseRoleView : UIBaseView<UIStarryBaseChooseRoleComponents, UIStarryBaseChooseRoleModel>
{
    private TeamDraft _draft = null!;

    private List<int> Lineup => Model.selectedRoleIDs;

    public override UIModel CreateSample()
    {
        RoleSamples.GrowHeroes();
        List<int> team = [.. RoleTableDatas.GetInstance().RoleIDs.Take(RoleSamples.OwnedHeroes)];
        return new UIStarryBaseChooseRoleModel(eChooseRoleTAG.DestoryBuilding_Roles, team.Count, team) { ShowBattlePositionQuality = 4 };
    }

    public override void Dismiss()
    {
        CloseSelf();
        Model.OnActiveCloseCB?.Invoke();
    }

    protected override void OnLoadedFunction()
    {
        // The place count is set on opening, so the draft starts with none. Its lambdas read Model
        // and Lineup when called and so follow the model in use.
        _draft = new TeamDraft(Ui.Board, places: 0)
        {
            Candidates = () => RoleRoster.ByPower(Model.allRoleIDs),
            ShowsFreePlace = true,
            WearsBadge = roleID => Lineup.Contains(roleID),
        };
        _draft.Changed.Add(() => Ui.Power.Show(Lineup));
        _draft.Changed.Add(ShowStarBonus);
        Ui.Save.Clicked.Add(OnClickSaveButton);
        Ui.Rules.Clicked.Add(() => UIManorInfoView.Show(
            "PVP战斗规则标题key01", Model.ContentStr.Length > 0 ? Model.ContentStr : "PVP战斗规则说明key01"));
    }

    protected override void OnOpenFunction()
    {
        Ui.Constellation.Active = Model.Result_TAG == eChooseRoleTAG.TowerRunning_Roles;
        Ui.ConstellationIcon.Show(Rows<CollectionGroupTableData>.Find(Model.constellationTowerId)?.Icon ?? "");
        Ui.Save.Key = Model.StartsFight ? "按钮挑战" : "据点战斗上阵key02";
        Ui.Board.Ground = Model.Ground;
        (_draft.Places, _draft.NumberedPlaces) = (Model.selectedQuantity, Model.ShowBattlePositionQuality);
        // Edit draws the board at once, so the places must be set before it.
        _draft.Edit(Lineup);
    }

    protected override void OnOpenAnimationDoneFunction() => _draft.GlideToFreePlace();

    /// <summary>
    /// Show also raises Changed, which rebuilds the power and bonus texts along with the board.
    /// </summary>
    protected override void RefreshLocalizationFunction() => _draft.Show();

    private void ShowStarBonus()
    {
        Ui.ConstellationBonus.Active = Ui.OutputRate.Active = Model.starType >= 1;
        if (Model.starType < 1)
        {
            return;
        }

        var rate = StarryBasePlayerInfoModelHelper.GetProfitRateStr_roleIDList(Model.starType, Lineup, out var bonus);
        // The bonus line needs a result above 0 here as well as a star type; the output rate needs
        // only the star type.
        Ui.ConstellationBonus.Active = StarryBaseTableDatas.GetConstellationMsg(Model.starType, out var favoured) > 0;
        Ui.ConstellationBonus.Text = $"{Localization.Format("据点信息界面key04")} {favoured}";
        Ui.OutputRate.Format("据点主界面key15", StarryBasePlayerInfoModelHelper.Coin, rate, bonus);
    }

    private void OnClickSaveButton()
    {
        // An empty lineup shows a tip and keeps the view open.
        if (!_draft.Confirm())
        {
            return;
        }

        Model.Finish();
        CloseSelf();
    }
}
