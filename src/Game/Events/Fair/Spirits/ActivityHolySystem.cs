using Game.Events.Holy;

namespace Game.Events.Fair;

/// <summary>The spirits of the current run: every one owned gives its bonuses, and those in the slots lend their skills.</summary>
public sealed class ActivityHolySystem(SkillmentSystem skills) : BaseSystem(SystemType_AttributeRelated.HolySystem), IMysticSkillSource
{
    public const int MysticPresencedSize = 4;

    private const int LevelBegins = 0;
    private const int LockedSlot = -1;

    private readonly Scope _stay = new();
    private readonly List<int> _equippedSkills = [];
    private readonly HashSet<int> _offeredShelves = [];

    public static bool SystemOpen => Run.MagicOpen;

    public static List<HolyMagicelfItem> Mystics => SystemOpen
        ? [.. Row.magicElf.Select(id => Rows<HolyMagicelfItem>.Get(id)).OrderBy(it => (it.InherentQuality, it.UnlockLv, it.MagicElfID))]
        : [];

    public static int UnlockedSlotCount =>
        Row.magicElfUnlock.Take(MysticPresencedSize).TakeWhile(static level => level <= Run.GetLevelNumber()).Count();

    public bool IsOpen => SystemOpen;

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.Run;

    private static RTSHoly Data => Run.HolyData;

    private static ActivityThemeTableData_Open Row => ActivityThemeSystem.Current.Row;

    public static bool IsOwned(HolyMagicelfItem spirit) => Data.AllMystic.Any(saved => saved.Id == spirit.MagicElfID && saved.Composed);

    public static bool IsLocked(HolyMagicelfItem spirit) => Run.GetLevelNumber() < spirit.UnlockLv;

    public static bool IsPresent(HolyMagicelfItem spirit) => Data.Presence.Contains(spirit.MagicElfID);

    public static HolyMagicelfItem? GetPresenced(int slot) => Rows<HolyMagicelfItem>.Find(Data.Presence.ElementAtOrDefault(slot));

    public static int GetSlotUnlockStage(int slot) => Row.magicElfUnlock.ElementAtOrDefault(slot);

    /// <summary>The spirits for sale that could be used at once.</summary>
    public static List<HolyMagicelfItem> GetValidGiftPackage() =>
        [.. Mystics.Where(spirit => spirit.PopOffer != 0 && !IsLocked(spirit) && !IsOwned(spirit)).OrderBy(spirit => spirit.UnlockLv)];

    public static void Offer(params IEnumerable<HolyMagicelfItem> spirits) => ShopSystem.GetInstance().OpenShopShlefPopupView(
        new UIShopShelfPopupModel([.. spirits.Select(spirit => spirit.PopOffer)])
        {
            OnPurchasedDone = ThemeSpending.BookAs(BIEventEnum.eActivityThemeCommonEventType.BuyHolyPackageSuccessed),
        });

    public static void IssueMystic(int id)
    {
        Data.AddMissingMystics(Mystics.Select(spirit => spirit.MagicElfID));
        if (Data.AllMystic.FirstOrDefault(saved => saved.Id == id) is not { } mystic)
        {
            Log.Warning($"The spirit {id} is not one of the current theme and was not granted.");
            return;
        }

        mystic.Composed = Data.RedPoint = true;
        SystemsManager_ActivityTheme.GetInstance().holySystem.RefreshAttr();
        MSG_SKILL_MYSTIC_REFRESH.Post();
    }

    public override void Init()
    {
        Release();
        InitParameters();
        RefreshAttr();
        if (!SystemOpen)
        {
            return;
        }

        while (Data.Presence.Count() < MysticPresencedSize)
        {
            Data.Presence.Add(0);
        }

        HolyProxy.GetInstance().SkillCaster.Enable();
        RefreshSkill();
        MSG_EPISODE_UPDATE.Listen(_stay, OnEpisodeUpdate);
    }

    public void Release()
    {
        _stay.Dispose();
        _offeredShelves.Clear();
        if (HolyProxy.GetInstance().SkillCaster is var caster && caster.SkillList == _equippedSkills)
        {
            caster.Disable();
        }
    }

    /// <summary>Puts a spirit into the first free slot; false when there is none.</summary>
    public bool AutoPresence(HolyMagicelfItem spirit)
    {
        var slot = Data.Presence.Take(UnlockedSlotCount).ToList().IndexOf(0);
        if (slot < 0 || !IsOwned(spirit) || IsLocked(spirit) || IsPresent(spirit))
        {
            return false;
        }

        SetPresence(slot, spirit);
        return true;
    }

    public void AutoUnpresence(HolyMagicelfItem spirit)
    {
        if (Data.Presence.ToList().IndexOf(spirit.MagicElfID) is >= 0 and var slot)
        {
            SetPresence(slot, spirit: null);
        }
    }

    public string? GetSkillIcon(int position, int skillID) => GetPresenced(position)?.MagicElfSkillIcon01;

    public void OpenDetails(int position) => UIActivityThemeMainView.Switch(ThemeTab.PassOrSpirits);

    [GameStep(GamePhase.StartUp, 16, 1)]
    private static void Install()
    {
        BattleHooks.GetInstance().ThemeMysticSkills = SystemsManager_ActivityTheme.GetInstance().holySystem;
        DropSystem.GetInstance().Output.Register(DropContentItemType.ActivityMystic, grant => IssueMystic(grant.Item.ID));
    }

    private void SetPresence(int slot, HolyMagicelfItem? spirit)
    {
        GetPresenced(slot)?.Skills.ToList().ForEach(id => skills.UnequipBySystem(id));
        Data.Presence.Modify(slot, spirit?.MagicElfID ?? 0);
        spirit?.Skills.ToList().ForEach(id => skills.EquipBySystem(id));
        RefreshSkill();
    }

    private void RefreshSkill()
    {
        _equippedSkills.Clear();
        _equippedSkills.AddRange(Enumerable.Range(0, MysticPresencedSize)
            .Select(slot => slot < UnlockedSlotCount ? GetPresenced(slot)?.MagicElfSkill01 ?? 0 : LockedSlot));
        HolyProxy.GetInstance().SkillCaster.SetSkills(_equippedSkills);
        MSG_SKILL_MYSTIC_REFRESH.Post();
    }

    private void RefreshAttr()
    {
        ClearContributions();
        foreach (var (mark, value) in Mystics.Where(IsOwned).SelectMany(spirit => spirit.Bonuses))
        {
            Contribute(mark, value);
        }

        ReportAll();
    }

    // A spirit that has just come within reach lights the tab, and is offered if it is for sale.
    private void OnEpisodeUpdate(int levelID, int stage)
    {
        if (stage != LevelBegins)
        {
            return;
        }

        RefreshSkill();
        var arrivals = Mystics.FindAll(spirit => spirit.UnlockLv == Run.GetLevelNumber());
        foreach (var spirit in arrivals.Where(spirit => !Data.RedSet.ContainsKey(spirit.MagicElfID)))
        {
            Data.RedSet[spirit.MagicElfID] = Data.RedPoint = true;
        }

        Offer(arrivals.Intersect(GetValidGiftPackage()).Where(spirit => _offeredShelves.Add(spirit.PopOffer)));
    }
}
