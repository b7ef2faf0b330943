namespace Game.Modes.Urban;

/// <summary>The one run that is under way: where its piece stands, what it has picked up, and who has fallen.</summary>
public sealed class UrbanActivatingChapterProxy : ArchiveStore<UrbanActivatingChapterProxy, RTSUrbanActivatingChapter>
{
    public const int MaxRoleCount = 4;

    private const int NoChapter = -1;

    private int _fightingRoleIndex;

    public void Start(int chapterID)
    {
        (Data.IsValid, Data.IsNew, Data.ChapterID) = (true, true, chapterID);
        ClearRun();
    }

    public void Close()
    {
        (Data.IsValid, Data.IsNew, Data.ChapterID) = (false, false, NoChapter);
        ClearRun();
    }

    /// <summary>Whether a run is under way.</summary>
    public bool IsValid() => Data.IsValid;

    public bool IsRunning(int chapterID) => Data.IsValid && Data.ChapterID == chapterID;

    /// <summary>Whether the run's piece and items have yet to be placed.</summary>
    public bool IsNew() => Data.IsNew;

    public void SetNew(bool isNew) => Data.IsNew = isNew;

    public int GetChapterID() => Data.ChapterID;

    public HexCell GetRolePos() => new(Data.RolePositionX, Data.RolePositionY);

    public void SetRolePos(HexCell cell) => (Data.RolePositionX, Data.RolePositionY) = cell;

    /// <summary>In the order chosen, without those that the table no longer has.</summary>
    public List<UrbanBuffTableItem> ChosenBuffs() => Known(Data.ChoosedBuffList);

    public void AddBuff(int buffID) => Data.ChoosedBuffList.Add(buffID);

    /// <summary>An altar's offer, which stays the same until it is taken or drawn anew.</summary>
    public List<UrbanBuffTableItem> TryCreateBuffToChoose(int itemID)
    {
        if (!Data.ToChooseBuffs.TryGetValue(itemID, out var offer))
        {
            Data.ToChooseBuffs[itemID] = offer = new KwdList<int>();
            UrbanBuffTableItem.GetRandomBuff().ForEach(offer.Add);
        }

        return Known(offer);
    }

    public void ClearBuffToChoose(int itemID) => Data.ToChooseBuffs.TryRemove(itemID);

    /// <summary>Whether an offer can still be drawn anew.</summary>
    public bool HasBuffAd() => Data.HasBuffAd;

    public void UseBuffAd() => Data.HasBuffAd = false;

    public void ResetBuffAd() => Data.HasBuffAd = true;

    public int GetRebornAdTimes() => Data.RebornAdTimes;

    public void AddRebornAdTimes() => Data.RebornAdTimes++;

    public IEnumerable<RTSUrbanItem> GetItems() => Data.Items.Values();

    public RTSUrbanItem AddItem(int storageID, HexCell pos, int configID, string[] parameters) =>
        Data.Items[storageID] = RTSUrbanItem.Of(storageID, pos, configID, parameters);

    public void TryRemoveItem(int storageID) => Data.Items.TryRemove(storageID);

    /// <summary>The item whose battle has been won, until the map has been told.</summary>
    public void SetBeatenItem(int storageID) => Data.BeatenItemID = storageID;

    public int TakeBeatenItem()
    {
        var beaten = Data.BeatenItemID;
        Data.BeatenItemID = 0;
        return beaten;
    }

    public List<int> GetRoleIds() => [.. Data.BattleRoleIDs];

    public void SaveToRts(List<int> team)
    {
        Data.BattleRoleIDs.Clear();
        team.ForEach(Data.BattleRoleIDs.Add);
    }

    public List<int> GetDeadRoleIDs() => [.. Data.DeadRoleIDs];

    public bool HasRoleDead(int roleID) => Data.DeadRoleIDs.Contains(roleID);

    public void AddDeadRole(int roleID)
    {
        if (!HasRoleDead(roleID))
        {
            Data.DeadRoleIDs.Add(roleID);
        }
    }

    public void RemoveDeadRole(int roleID) => Data.DeadRoleIDs.Remove(roleID);

    public void ResetBattle() => _fightingRoleIndex = 0;

    /// <summary>Notes that a unit fell; only the hero whose turn it is counts.</summary>
    public void RoleDead(int tableID)
    {
        if (tableID == Data.BattleRoleIDs.ElementAtOrDefault(_fightingRoleIndex))
        {
            _fightingRoleIndex++;
        }
    }

    /// <summary>Whoever fell in the battle stays down for the rest of the run.</summary>
    public void UpdateDeadRoles() => GetRoleIds().Take(_fightingRoleIndex).ToList().ForEach(AddDeadRole);

    public void TrimDeadRoles() => SaveToRts([.. Data.BattleRoleIDs.Except(Data.DeadRoleIDs)]);

    /// <summary>Brings back the most experienced of the fallen, if there is any.</summary>
    public void ReviveOne() => RemoveDeadRole(RoleProxy.GetInstance().GetHighestTotleExpRoleID(Data.DeadRoleIDs));

    private static List<UrbanBuffTableItem> Known(IEnumerable<int> buffIDs) =>
        [.. buffIDs.Select(id => Rows<UrbanBuffTableItem>.Find(id)).OfType<UrbanBuffTableItem>()];

    private void ClearRun()
    {
        Data.BeatenItemID = 0;
        Data.ChoosedBuffList.Clear();
        Data.ToChooseBuffs.Clear();
        Data.Items.Clear();
        Data.DeadRoleIDs.Clear();
        Data.RebornAdTimes = 0;
        ResetBuffAd();
    }
}
