namespace Game.Replay;

/// <summary>A mode's saved team: the ids in fighting order, and beside them each hero's card as of the saving.</summary>
public sealed class PvpLineup(KwdList<int> roleIds, KwdList<RoleInfo> cards)
{
    public const int MaxRoleCount = 4;

    /// <summary>A player who has never chosen fights with the team of the main levels.</summary>
    public List<int> RoleIds
    {
        get
        {
            FillIfEmpty();
            return [.. roleIds];
        }
    }

    public bool IsEmpty => roleIds.Count() == 0;

    public OperationData Power => Roles.GetAllPvpPower(RoleIds);

    private static RoleProxy Roles => RoleProxy.GetInstance();

    /// <summary>Opens the picker; leaving it without saving changes nothing.</summary>
    public void Choose(eChooseRoleTAG purpose, Action? onSaved)
    {
        var choice = new UIStarryBaseChooseRoleModel(purpose, MaxRoleCount, RoleIds, (_, chosen) =>
        {
            Save(chosen);
            onSaved?.Invoke();
        });
        choice.ShowBattlePositionQuality = MaxRoleCount;
        UIManager.GetInstance().Open<UIStarryBaseChooseRoleView>(choice);
    }

    /// <summary>Answers whether the team was empty.</summary>
    public bool FillIfEmpty()
    {
        var isEmpty = IsEmpty;
        if (isEmpty)
        {
            Save([.. ChooseRoleProxy.GetInstance().GetRoleIds().DefaultIfEmpty(Roles.CurrentRoleID)]);
        }

        return isEmpty;
    }

    public void Save(List<int> chosen)
    {
        roleIds.Clear();
        cards.Clear();
        foreach (var role in NetWorksPlayerDataHelper.GetRoleItemDatas(chosen))
        {
            roleIds.Add((int)role.ItemId);
            cards.Add(new RoleInfo { ItemData = role, FightData = Roles.GetPvpPower((int)role.ItemId, (int)role.StarLevel) });
        }
    }
}
