namespace Game.Growth;

/// <summary>Keeps the stage and level of the wings, the skins with their stars, and which of them is worn.</summary>
public sealed class WingProxy : ArchiveStore<WingProxy, RTSWingData>
{
    public const int NoStar = -1;

    private const int StarOfUnstarredSave = 3;

    public int Stage { get => Data.Stage; set => Data.Stage = value; }

    public int Level { get => Data.Level; set => Data.Level = value; }

    public int AvatarID
    {
        get => Data.AvatarID;
        set
        {
            if (value != Data.AvatarID)
            {
                Data.AvatarID = value;
                MSG_WING_SWITCH_WING.Post();
            }
        }
    }

    public bool DisplayWing
    {
        get => Data.DisplayWing;
        set
        {
            if (value != Data.DisplayWing)
            {
                Data.DisplayWing = value;
                MSG_WING_SWITCH_DISPALY.Post(value);
            }
        }
    }

    public KwdList<int> AvatarList => Data.AvatarOwnedList;

    private static WingTableDatas Tables => TableCache.Get<WingTableDatas>();

    /// <summary>What unlocking a skin costs, for a player who owns it already; null for any other.</summary>
    public static DropResultItem? WorthOfDuplicate(int avatarID) =>
        GetInstance().IsOwnedOneAvatar(avatarID) && Tables.GetWingStarTableData(avatarID, 0)?.upStarCost is { } cost
            ? new DropResultItem(DropContentItemType.CommonItem, cost.ItemID, cost.Count)
            : null;

    public override void OnDeserialization(string data)
    {
        base.OnDeserialization(data);
        foreach (var id in AvatarList.Where(id => !IsFree(id) && GetStar(id) == NoStar))
        {
            Data.StarDic[id] = StarOfUnstarredSave;
        }
    }

    /// <summary><see cref="NoStar"/> for a skin that is free or not owned.</summary>
    public int GetStar(int avatarID) => Data.StarDic.TryGetValue(avatarID, out var star) ? star : NoStar;

    /// <summary>Adds one star.</summary>
    public void SetStar(int avatarID)
    {
        if (Data.StarDic.TryGetValue(avatarID, out var star))
        {
            Data.StarDic[avatarID] = star + 1;
        }
    }

    public bool IsOwnedOneAvatar(int avatarID) => AvatarList.Contains(avatarID);

    public bool IsFree(int id) => Tables.GetWingAvatarTableData(id)?.IsFree == true;

    public bool IsMaxStar(int avatarID) => GetStar(avatarID) >= WingTableDatas.MaxStar;

    /// <summary>Whether the bag holds what the next star of an owned skin asks.</summary>
    public bool IsUpStar(int avatarID) => IsOwnedOneAvatar(avatarID) && GetNextStar(avatarID)?.upStarCost.IsAffordable == true;

    /// <summary>Whether the bag holds what unlocks a skin.</summary>
    public bool IsUnlockAvatar(int avatarID) => !IsOwnedOneAvatar(avatarID) && GetNextStar(avatarID)?.upStarCost.IsAffordable == true;

    /// <summary>The row of the next star, or of star 0 for a skin that is not owned; null at the top.</summary>
    public WingStarTableData? GetNextStar(int avatarID) =>
        IsMaxStar(avatarID) ? null : Tables.GetWingStarTableData(avatarID, GetStar(avatarID) + 1);

    /// <summary>Grants a skin from anywhere; one that is not free opens the feature.</summary>
    public void UnlockAvatar(int avatarID)
    {
        if (Tables.GetWingAvatarTableData(avatarID) is not { } skin)
        {
            return;
        }

        if (!IsOwnedOneAvatar(avatarID))
        {
            AvatarList.Add(avatarID);
        }

        if (!skin.IsFree)
        {
            Data.StarDic[avatarID] = Math.Max(0, GetStar(avatarID));
            SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Wings);
        }

        MSG_WING_UNLOCK_WING.Post();
    }
}
