/// <summary>Chooses the team for one raid. The heroes who can fight are listed first, and among them those whom it favours.</summary>
public abstract class UIRaidChooseRoleView<TModel> : UIBaseView<UIRaidChooseRoleComponents, TModel>
    where TModel : UIModel
{
    private const int MaxRoleCount = 4;

    public List<int> Team { get; } = [];

    /// <summary>The favoured constellation, what it does, and what the team as it stands gets of it.</summary>
    protected abstract (string Icon, string Text, string Bonus) Favour { get; }

    protected abstract bool IsFavoured(int roleID);

    /// <summary>
    /// Called after CloseSelf, with a copy of Team that holds one to four heroes.
    /// </summary>
    protected abstract void OnChosen(List<int> team);

    /// <summary>
    /// A tired hero is listed behind the rested ones who are owned and cannot be picked; a tap goes
    /// to Recover instead.
    /// </summary>
    protected virtual bool IsTired(int roleID) => false;

    /// <summary>A tap on a hero who cannot fight.</summary>
    protected virtual void Recover(int roleID)
    {
    }

    protected override void OnLoadedFunction()
    {
        Ui.Board.PlaceTapped.Add(Toggle);
        Ui.Board.Cards.CardTapped.Add(card => Toggle(card.RoleID));
        Ui.Save.Clicked.Add(OnClickSaveButton);
    }

    protected override void OnOpenFunction()
    {
        Team.Clear();
        RefreshLocalizationFunction();
        Ui.Board.Cards.PlayEntrance();
    }

    protected override void RefreshLocalizationFunction()
    {
        var (roles, favour) = (RoleProxy.GetInstance(), Favour);
        // Compares the three answers in turn, true before false: an owned, rested hero whom the
        // raid does not favour comes before an owned, tired one whom it does. The sort is stable,
        // so ties keep the order of RoleRoster.ByPower.
        var candidates = RoleRoster.ByPower(null)
            .OrderByDescending(role => (roles.IsOwnThisRole(role.RoleID), !IsTired(role.RoleID), IsFavoured(role.RoleID)));
        Ui.Board.ShowPlaces(Team, MaxRoleCount, numbered: MaxRoleCount);
        Ui.Board.Cards.Show([.. candidates], card =>
        {
            card.IsChosen = card.IsFighting = Team.Contains(card.State.RoleID);
            card.IsResting = IsTired(card.State.RoleID);
        });
        Ui.WeakIcon.Show(favour.Icon);
        (Ui.Weakness.Text, Ui.Feared.Text) = (favour.Text, favour.Bonus);
        Ui.Power.Text = UIHelper.FormatAmount(roles.GetAllPvpPower(Team));
    }

    /// <summary>
    /// A tap takes a chosen hero out, and adds another only if there is room and the player owns
    /// them. With four chosen, a tap on a fifth leaves the team as it is.
    /// </summary>
    protected void Toggle(int roleID)
    {
        if (IsTired(roleID))
        {
            Recover(roleID);
        }
        else if (!Team.Remove(roleID) && Team.Count < MaxRoleCount && RoleProxy.GetInstance().IsOwnThisRole(roleID))
        {
            Team.Add(roleID);
        }

        RefreshLocalizationFunction();
    }

    private void OnClickSaveButton()
    {
        if (Team.Count == 0)
        {
            UICommonTools.ShowTips("主角替换提示文字");
            return;
        }

        CloseSelf();
        // The copy keeps the receiver's list intact when the next opening clears Team.
        OnChosen([.. Team]);
    }
}
