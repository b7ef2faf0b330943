/*
 * Holds the rules for owning, levelling and promoting heroes over a single RTSRoleData.
 * PassInStorageData must run first: it replaces the empty placeholder with the given object
 * itself, so later changes land directly in that data. CheckStorageData belongs right after it.
 * Methods that announce a change write the data first and only then post messages or call
 * RoleSystem, so listeners read the new state. IsMainLevel decides whether the team leader and the
 * good news are touched as well.
 */
namespace Game.Roles;

/// <summary>Reads and changes one saved set of heroes. Unknown and unowned ids give neutral answers.</summary>
public sealed class RoleProxyLogic(RoleSystem roleSystem, bool isMainLevel)
{
    /// <summary>
    /// Shared by WorthOfDuplicate and AddOneRole, so the worth stated for a duplicate matches the
    /// pieces paid.
    /// </summary>
    private const int PiecesForDuplicate = 50;

    /// <summary>
    /// Until PassInStorageData runs, this is a placeholder without heroes whose current id is -1.
    /// </summary>
    public RTSRoleData RoleData { get; private set; } = new() { CurrentRoleID = -1 };

    public RoleSystem RoleSystem { get; } = roleSystem;

    /// <summary>Only the main game has a team and makes news.</summary>
    public bool IsMainLevel { get; } = isMainLevel;

    public int CurrentRoleID
    {
        get => RoleData.CurrentRoleID;
        set
        {
            // Choosing the current hero again posts no message and leaves the team alone.
            if (value == RoleData.CurrentRoleID)
            {
                return;
            }

            RoleData.CurrentRoleID = value;
            if (IsMainLevel)
            {
                // The leader changes before the message goes out, so listeners find hero and team
                // in agreement.
                ChooseRoleProxy.GetInstance().ChangeLeader(value);
            }

            MSG_ROLE_SWITCH.Post();
        }
    }

    /// <summary>Copies a hero's progress; the "new" mark stays as it is.</summary>
    public static void DeepCopy(RTSRoleItemData? destination, RTSRoleItemData? source)
    {
        // The test for the same object matters: clearing the destination's gifts below would
        // otherwise empty the source before it is copied.
        if (destination is null || source is null || destination == source)
        {
            return;
        }

        destination.RoleID = source.RoleID;
        destination.RoleExp = source.RoleExp;
        destination.PromotionLv = source.PromotionLv;
        destination.RisingStarDataDic.Clear();
        foreach (var (star, gift) in source.RisingStarDataDic)
        {
            // Each gift gets a record of its own, so a later purchase on one side does not count
            // on the other.
            var copy = new RTSRoleRisingStarData(false, gift.RoleID, gift.StarNum, gift.CollectedFreeAward, gift.BuyPackageTimes);
            destination.RisingStarDataDic.Add(star, copy);
        }
    }

    /// <summary>What the player is paid for a hero of the main game whom he owns already; null for any other.</summary>
    public static DropResultItem? WorthOfDuplicate(int roleID) => RoleProxy.GetInstance().IsOwnThisRole(roleID)
        ? new DropResultItem(DropContentItemType.RolePiece, roleID, PiecesForDuplicate)
        : null;

    public void PassInStorageData(RTSRoleData model) => RoleData = model;

    /// <summary>Moves the promotion levels of an old archive to the longer ladder, once.</summary>
    public void CheckStorageData()
    {
        // The flag keeps a level that was already converted from being converted again.
        if (RoleData.Moidfy_1_1_6)
        {
            return;
        }

        foreach (var (roleID, role) in RoleData.DataDic)
        {
            role.PromotionLv = RoleSystem.LadderOf(roleID).GetNewPromotionLv(role.RoleExp, role.PromotionLv);
        }

        RoleData.Moidfy_1_1_6 = true;
    }

    public RTSRoleItemData? GetRoleItemData(int roleID) => RoleData.DataDic.GetValueOrDefault(roleID);

    public bool IsOwnThisRole(int roleID) => RoleData.DataDic.ContainsKey(roleID);

    public int GetAllOwnedRoleCount() => RoleData.DataDic.Count();

    /// <summary>In the order they were obtained.</summary>
    public List<int> GetAllOwnedRoleIDList() => [.. RoleData.DataDic.Keys()];

    /// <summary>A hero already owned turns into pieces.</summary>
    public void AddOneRole(int roleID, bool notify)
    {
        // A duplicate ends here: no obtain message or news, only the piece message from
        // AddRolePiece.
        if (IsOwnThisRole(roleID))
        {
            AddRolePiece(roleID, PiecesForDuplicate);
            return;
        }

        // The entry must exist before the notifications below, since having one is what makes the
        // hero owned.
        RoleData.DataDic.Add(roleID, new RTSRoleItemData { RoleID = roleID, NewGet = true });
        if (notify)
        {
            NotifyObtainRole(roleID);
        }

        if (IsMainLevel)
        {
            GoodNews.GetInstance().GotRole.Raise(roleID);
        }

        HeadProxy.GetInstance().AddHeadIconByObtainRole(roleID);
        // The first hero does not open the role system; the second one does.
        if (GetAllOwnedRoleCount() > 1)
        {
            SystemManagement.GetInstance().ActiveOpenSystem(RoleSystem.SystemOpenID_RoleInfo);
        }
    }

    public void NotifyObtainRole(int roleID)
    {
        RoleSystem.OnObtainRole(roleID);
        MSG_ROLE_OBTAIN_ROLE.Post(roleID);
    }

    public bool GetRoleNewGet(int roleID) => GetRoleItemData(roleID)?.NewGet ?? false;

    /// <summary>Clears the "new" mark.</summary>
    public void SetRoleNewGet(int roleID) => GetRoleItemData(roleID)?.NewGet = false;

    public int GetTotleExp(int roleID) => GetRoleItemData(roleID)?.RoleExp ?? 0;

    public void AddRoleExp(int roleID, int exp)
    {
        if (exp <= 0 || GetRoleItemData(roleID) is not { RoleExp: var before } role)
        {
            return;
        }

        // Adding as long avoids wrapping before the clamp: 2,000,000,000 + 500,000,000 becomes
        // 2,147,483,647, not a negative total.
        role.RoleExp = int.CreateSaturating((long)before + exp);
        MSG_ROLE_ADD_EXP.Post(roleID, before, role.RoleExp);
        RoleSystem.OnRoleIncreasedExp(roleID, before, role.RoleExp);
    }

    public void AddRoleExp_GM()
    {
        if (GameConstants.DEBUG_MODEL)
        {
            GetAllOwnedRoleIDList().ForEach(roleID => AddRoleExp(roleID, int.MaxValue));
        }
    }

    /// <summary>The hero with the most experience; of equals, the one obtained later.</summary>
    public (int RoleID, int Exp) GetMaxExp()
    {
        // Because the comparison below is >=, a hero with 0 experience still replaces this start
        // value; with no heroes the result stays (0, 0).
        var best = (RoleID: 0, Exp: 0);
        foreach (var role in RoleData.DataDic.Values())
        {
            best = role.RoleExp >= best.Exp ? (role.RoleID, role.RoleExp) : best;
        }

        return best;
    }

    /// <summary>Of equals, the first; -1 for an empty list.</summary>
    public int GetHighestTotleExpRoleID(IEnumerable<int> roleIDs) => roleIDs.DefaultIfEmpty(-1).MaxBy(GetTotleExp);

    public int GetRolePormotionLevel(int roleID) => GetRoleItemData(roleID)?.PromotionLv ?? 0;

    public void AddRolePromotionLevel(int roleID, int increment)
    {
        if (increment <= 0 || GetRoleItemData(roleID) is not { } role)
        {
            return;
        }

        // Raised before the news, which carries the new level and not the increment.
        role.PromotionLv += increment;
        if (IsMainLevel)
        {
            GoodNews.GetInstance().RoleRose.Raise((roleID, role.PromotionLv));
        }
    }

    public int GetRolePiece(int roleID)
    {
        // A first read stores a 0 entry, so the subtraction in ConsumeRolePiece finds its key;
        // pieces is then 0 as well.
        if (!RoleData.PieceDic.TryGetValue(roleID, out var pieces))
        {
            RoleData.PieceDic.Add(roleID, 0);
        }

        return pieces;
    }

    public void AddRolePiece(int roleID, int count)
    {
        RoleData.PieceDic[roleID] = int.CreateSaturating((long)GetRolePiece(roleID) + count);
        // Sends the new total, not the number added.
        MSG_ROLE_ADD_PIECE.Post(roleID, GetRolePiece(roleID));
    }

    /// <summary>A cost of 0 or less takes nothing.</summary>
    public bool ConsumeRolePiece(int roleID, int count)
    {
        if (GetRolePiece(roleID) < count)
        {
            return false;
        }

        // A negative count passes the check above and is treated as 0, so the call succeeds
        // without adding pieces.
        RoleData.PieceDic[roleID] -= Math.Max(0, count);
        return true;
    }

    /// <summary>The record is made on first use; that of a hero not owned is not kept.</summary>
    public RTSRoleRisingStarData GetRisingStarData(int roleID, int starNum)
    {
        var gifts = GetRoleItemData(roleID)?.RisingStarDataDic;
        if (gifts?.GetValueOrDefault(starNum) is { } known)
        {
            return known;
        }

        var gift = new RTSRoleRisingStarData { RoleID = roleID, StarNum = starNum };
        gifts?.Add(starNum, gift);
        return gift;
    }

    /// <summary>
    /// For a hero not owned, the mark is set on a record that is not stored and so has no lasting
    /// effect.
    /// </summary>
    public void CollectRisingStarFreeAward(int roleID, int starNum) => GetRisingStarData(roleID, starNum).CollectedFreeAward = true;

    public void AddRisingStarPackagePurchaseTimes(int roleID, int starNum) => GetRisingStarData(roleID, starNum).BuyPackageTimes++;
}
