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

    public int GetChapterID() => Data.ChapterID;

    public bool IsRunning(int chapterID) => Data.IsValid && Data.ChapterID == chapterID;

    public HexCell GetRolePos() => new(Data.RolePositionX, Data.RolePositionY);

    public void SetRolePos(HexCell cell) => (Data.RolePositionX, Data.RolePositionY) = cell;

    /// <summary>In the order chosen, without those that the table no longer has.</summary>
    public List<UrbanBuffTableItem> ChosenBuffs() => Known(Data.ChoosedBuffList);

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

    public void ChooseBuff(int itemID, int buffID)
    {
        Data.ChoosedBuffList.Add(buffID);
        Data.ToChooseBuffs.TryRemove(itemID);
    }

    public void UseBuffAd(int itemID)
    {
        Data.HasBuffAd = false;
        Data.ToChooseBuffs.TryRemove(itemID);
    }

    public List<int> GetRoleIds() => [.. Data.BattleRoleIDs];

    public void SaveToRts(List<int> team)
    {
        Data.BattleRoleIDs.Clear();
        team.ForEach(Data.BattleRoleIDs.Add);
    }

    public bool HasRoleDead(int roleID) => Data.DeadRoleIDs.Contains(roleID);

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
    public void UpdateDeadRoles() =>
        Data.BattleRoleIDs.Take(_fightingRoleIndex).Except(Data.DeadRoleIDs).ToList().ForEach(Data.DeadRoleIDs.Add);

    public void TrimDeadRoles() => SaveToRts([.. Data.BattleRoleIDs.Except(Data.DeadRoleIDs)]);

    /// <summary>Brings back the most experienced of the fallen, if there is any.</summary>
    public void ReviveOne() => Data.DeadRoleIDs.Remove(RoleProxy.GetInstance().GetHighestTotleExpRoleID(Data.DeadRoleIDs));

    private static List<UrbanBuffTableItem> Known(IEnumerable<int> buffIDs) =>
        [.. buffIDs.Select(id => Rows<UrbanBuffTableItem>.Find(id)).OfType<UrbanBuffTableItem>()];

    private void ClearRun()
    {
        Data.BeatenItemID = 0;
        Data.ChoosedBuffList.Clear();
        Data.ToChooseBuffs.Clear();
        Data.Items.Clear();
        Data.DeadRoleIDs.Clear();
        (Data.HasBuffAd, Data.RebornAdTimes) = (true, 0);
    }
}
