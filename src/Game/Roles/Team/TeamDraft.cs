namespace Game.Roles;

/// <summary>A team as a picker edits it on its board. The picker decides when it is kept.</summary>
public sealed class TeamDraft
{
    private readonly LineupBoard _board;

    public TeamDraft(LineupBoard board, int places)
    {
        (_board, Places) = (board, places);
        board.PlaceTapped.Add(roleID =>
        {
            Toggle(roleID);
            if (ShowsFreePlace)
            {
                GlideToFreePlace();
            }
        });
        board.Cards.CardTapped.Add(card =>
        {
            if (CardsKeepOne && RoleIDs is [var last] && last == card.RoleID)
            {
                return;
            }

            Toggle(card.RoleID);
            if (ShowsFreePlace)
            {
                GlideToFreePlace();
            }
            else
            {
                _board.GlideTo(RoleIDs.Count - 1);
            }
        });
    }

    public int Places { get; set; }

    /// <summary>How many places name their turn in the fight; all of them unless set.</summary>
    public int? NumberedPlaces { get; set; }

    /// <summary>The heroes on offer, in their order.</summary>
    public Func<IEnumerable<RoleCardState>> Candidates { get; init; } = () => RoleRoster.ByGrowth();

    /// <summary>Marks a card in the mode's own way.</summary>
    public Action<UIRoleItemView>? Decorate { get; init; }

    /// <summary>Whose card says that they fight; the one who leads the main line unless set.</summary>
    public Func<int, bool> WearsBadge { get; init; } = static roleID => roleID == RoleProxy.GetInstance().CurrentRoleID;

    /// <summary>A tap on the only fighter's card leaves them in the team; one on their place does not.</summary>
    public bool CardsKeepOne { get; init; }

    /// <summary>Whether every tap brings the next free place into view, rather than a tap on a card the hero chosen last.</summary>
    public bool ShowsFreePlace { get; init; }

    /// <summary>Whether the mode lets an owned hero fight.</summary>
    public Func<int, bool> MayFight { get; init; } = _ => true;

    public List<int> RoleIDs { get; private set; } = [];

    public Signal Changed { get; } = new();

    /// <summary>A tap on a hero who may not fight.</summary>
    public Signal<int> Refused { get; } = new();

    /// <summary>Works on this very list.</summary>
    public void Edit(List<int> roleIDs)
    {
        RoleIDs = roleIDs;
        Show();
        _board.Cards.PlayEntrance();
    }

    /// <summary>Whether somebody would fight; tells the player if not.</summary>
    public bool Confirm()
    {
        if (RoleIDs.Count == 0)
        {
            UICommonTools.ShowTips("主角替换提示文字");
        }

        return RoleIDs.Count > 0;
    }

    public void Toggle(int roleID)
    {
        if (!MayFight(roleID))
        {
            Refused.Raise(roleID);
        }
        else if (!RoleIDs.Remove(roleID) && RoleIDs.Count < Places && RoleProxy.GetInstance().IsOwnThisRole(roleID))
        {
            RoleIDs.Add(roleID);
        }

        Show();
    }

    public void GlideToFreePlace() => _board.GlideTo(RoleIDs.Count < Places ? RoleIDs.Count : 0);

    public void Show()
    {
        _board.ShowPlaces(RoleIDs, Places, NumberedPlaces ?? Places);
        _board.Cards.Show([.. Candidates()], card =>
        {
            (card.IsChosen, card.IsFighting) = (RoleIDs.Contains(card.State.RoleID), WearsBadge(card.State.RoleID));
            Decorate?.Invoke(card);
        });
        Changed.Raise();
    }
}
