namespace Game.Battle;

/// <summary>Chooses the team for one raid. The heroes who can fight are listed first, and among them those whom it favours.</summary>
public abstract class UIRaidChooseRoleView<TModel> : UIBaseView<UIRaidChooseRoleComponents, TModel>
    where TModel : ChooseRoleModel
{
    private TeamDraft _draft = null!;

    // In the order of the opening, which no later change disturbs.
    private List<RoleCardState> _candidates = [];

    public List<int> Team => Model.selectedRoleIDs;

    /// <summary>The favoured constellation, what it does, and what the team as it stands gets of it.</summary>
    protected abstract (string Icon, string Text, string Bonus) Favour { get; }

    protected abstract bool IsFavoured(int roleID);

    protected virtual bool IsTired(int roleID) => false;

    /// <summary>A tap on a hero who cannot fight.</summary>
    protected virtual void Recover(int roleID)
    {
    }

    public override void Dismiss()
    {
        CloseSelf();
        Model.OnActiveCloseCB?.Invoke();
    }

    protected override void OnLoadedFunction()
    {
        _draft = new TeamDraft(Ui.Board, places: 0)
        {
            Candidates = () => _candidates,
            Decorate = Decorate,
            ShowsFreePlace = true,
            WearsBadge = roleID => Team.Contains(roleID),
            MayFight = roleID => !IsTired(roleID),
        };
        _draft.Refused.Add(Recover);
        _draft.Changed.Add(ShowStrength);
        Ui.Save.Clicked.Add(OnClickSaveButton);
    }

    protected override void OnOpenFunction()
    {
        Ui.Board.Ground = Model.Ground;
        (_draft.Places, _draft.NumberedPlaces) = (Model.selectedQuantity, Model.ShowBattlePositionQuality);
        _candidates = [.. RoleRoster.ByPower(Model.allRoleIDs)
            .OrderByDescending(role => (role.IsOwned, !IsTired(role.RoleID), IsFavoured(role.RoleID)))];
        _draft.Edit(Team);
    }

    protected override void OnOpenAnimationDoneFunction() => _draft.GlideToFreePlace();

    protected override void RefreshLocalizationFunction() => _draft.Show();

    protected virtual void Decorate(UIRoleItemView card)
    {
        card.IsResting = IsTired(card.State.RoleID);
        card.IsFavoured = IsFavoured(card.State.RoleID);
    }

    private void ShowStrength()
    {
        var favour = Favour;
        Ui.WeakIcon.Show(favour.Icon);
        (Ui.Weakness.Text, Ui.Feared.Text) = (favour.Text, favour.Bonus);
        Ui.Power.Show(Team);
    }

    private void OnClickSaveButton()
    {
        if (_draft.Confirm())
        {
            CloseSelf();
            Model.Finish();
        }
    }
}
