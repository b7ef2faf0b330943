using Game.Events.Holy;

namespace Game.Events.Fair;

/// <summary>The spirits of one run of a theme, and the slots in which they lend their skills.</summary>
public sealed class ActivityHolyRuntime
{
    private const int LevelBegins = 0;
    private const int Empty = 0;

    private readonly ActivityThemeTableData_Open _theme;
    private readonly SkillmentSystem _skills;
    private readonly Scope _stay = new();
    private readonly List<int> _equippedSkills = [];
    private readonly HashSet<int> _offeredShelves = [];

    public ActivityHolyRuntime(RTSActivityThemeItemData run, ActivityThemeTableData_Open theme, SkillmentSystem skills)
    {
        (Run, _theme, _skills) = (run, theme, skills);
        InitData();
    }

    public RTSActivityThemeItemData Run { get; }

    /// <summary>In the order of their ids.</summary>
    public IReadOnlyList<ActivityMysticMember> Mystics { get; private set; } = [];

    public int UnlockedSlotCount { get; private set; }

    public bool RedPoint => HolyData.RedPoint;

    private static HolySkillCaster Caster => HolyProxy.GetInstance().SkillCaster;

    private RTSHoly HolyData => Run.HolyData;

    /// <summary>A spirit helps nobody any more once play is over.</summary>
    public static void Offer(params IEnumerable<HolyMagicelfItem> spirits)
    {
        List<int> shelves = [.. spirits.Select(spirit => spirit.PopOffer)];
        if (shelves.Count > 0 && !ActivityThemeSystem.IsPlayable)
        {
            UICommonTools.ShowTips("周期活动结束飘字1");
            return;
        }

        ShopSystem.GetInstance().OpenShopShlefPopupView(new UIShopShelfPopupModel(shelves)
        {
            OnPurchasedDone = ThemeSpending.BookAs(BIEventEnum.eActivityThemeCommonEventType.BuyHolyPackageSuccessed),
        });
    }

    /// <summary>Follows the run while it is being played.</summary>
    public void Init()
    {
        InitData();
        Caster.SetSkills(_equippedSkills);
        MSG_SKILL_MYSTIC_REFRESH.Post();
        MSG_EPISODE_UPDATE.Listen(_stay, OnEpisodeUpdate);
        MSG_LEVEL_STAGE_UPDATE.Listen(_stay, (_, stage) =>
        {
            if (HolySkillCaster.IsBossFightStart(stage))
            {
                RefreshSlot();
            }
        });
    }

    public void Release()
    {
        _stay.Dispose();
        if (Caster.SkillList == _equippedSkills)
        {
            Caster.Disable();
        }
    }

    public ActivityMysticMember? GetMystic(int id) => Mystics.FirstOrDefault(spirit => spirit.ID == id);

    /// <summary>The level that opens a slot; -1 for one that no level opens.</summary>
    public int GetSlotUnlockStage(int index) => index >= 0 && index < _theme.magicElfUnlock.Length ? _theme.magicElfUnlock[index] : -1;

    /// <summary>Names the level that opens a slot or frees a spirit; empty when the theme has no such level.</summary>
    public string DescribeUnlock(int stage)
    {
        var levels = LevelTableDataCenter.GetInstance().activityThemeLevelHelper.GetLevelIDsByThemeID(Run.ThemType);
        return LevelCatalogue.Find(levels.ElementAtOrDefault(stage - 1)) is { } level
            ? Localization.Format("秘灵系统文字key06", level.levelNumberShowing)
            : "";
    }

    public ActivityMysticMember? GetPresenced(int index) =>
        index >= 0 && index < UnlockedSlotCount ? GetMystic(HolyData.Presence[index]) : null;

    /// <summary>Whether the spirit could be put into a slot, free or not.</summary>
    public bool CanPresence(int id) => IsUsable(id) && SlotOf(id) < 0;

    /// <summary>Puts a spirit into the first free slot.</summary>
    public void AutoPresence(int id)
    {
        if (CanPresence(id) && Vacancy())
        {
            SetPresence(SlotOf(Empty), id);
        }
    }

    public bool CanUnpresence(int id) => id != Empty && SlotOf(id) >= 0;

    public void AutoUnpresence(int id)
    {
        if (CanUnpresence(id))
        {
            SetPresence(SlotOf(id), Empty);
        }
    }

    public bool Vacancy() => SlotOf(Empty) >= 0;

    /// <summary>Puts a spirit into an open slot, out of any other; 0 empties the slot.</summary>
    public void SetPresence(int index, int id)
    {
        var slots = HolyData.Presence;
        if (index < 0 || index >= UnlockedSlotCount || slots[index] == id)
        {
            return;
        }

        EquipSkills(slots[index], equip: false);
        slots[index] = Empty;
        if (GetMystic(id) != null)
        {
            var from = slots.ToList().IndexOf(id);
            if (from >= 0)
            {
                slots[from] = Empty;
            }
            else
            {
                EquipSkills(id, equip: true);
            }

            slots[index] = id;
        }

        RefreshSkill();
        MSG_SKILL_MYSTIC_REFRESH.Post();
    }

    /// <summary>The spirits for sale that could be used at once.</summary>
    public List<HolyMagicelfItem> GetValidGiftPackage() =>
        [.. Mystics.Where(spirit => spirit.CanCompose && spirit.Config.PopOffer != 0).Select(it => it.Config).OrderBy(it => it.UnlockLv)];

    public void HideRedPoint() => HolyData.RedPoint = false;

    private void InitData()
    {
        _offeredShelves.Clear();
        RepairSave();
        Mystics = [.. HolyData.AllMystic.Select(saved => new ActivityMysticMember(saved, Run)).OrderBy(spirit => spirit.ID)];
        foreach (var (index, _) in HolyData.Presence.ToList().Index().Where(slot => slot.Item != Empty && !IsUsable(slot.Item)))
        {
            HolyData.Presence[index] = Empty;
        }

        GrantSkills();
        UnlockedSlotCount = CountOpenSlots();
        RefreshSkill();
    }

    // A theme may have changed since the run was saved.
    private void RepairSave()
    {
        var (spirits, slots) = (HolyData.AllMystic, HolyData.Presence);
        for (var i = spirits.Count() - 1; i >= 0; i--)
        {
            if (!_theme.magicElf.Contains(spirits[i].Id))
            {
                spirits.RemoveAt(i);
            }
        }

        HolyData.AddMissingMystics(_theme.magicElf);
        for (var i = 0; i < slots.Count(); i++)
        {
            if (slots[i] != Empty && (!_theme.magicElf.Contains(slots[i]) || slots.Take(i).Contains(slots[i])))
            {
                slots[i] = Empty;
            }
        }

        while (slots.Count() > ActivityHolySystem.MysticPresencedSize)
        {
            slots.RemoveAt(slots.Count() - 1);
        }

        while (slots.Count() < ActivityHolySystem.MysticPresencedSize)
        {
            slots.Add(Empty);
        }
    }

    // Also takes back the skills of spirits that the theme no longer has.
    private void GrantSkills()
    {
        var granted = HolyData.Presence.SelectMany(id => GetMystic(id)?.Config.Skills ?? []).ToHashSet();
        foreach (var skill in Rows<HolyMagicelfItem>.All.SelectMany(spirit => spirit.Skills).Distinct())
        {
            _skills.SetBySystem(skill, granted.Contains(skill));
        }
    }

    private int CountOpenSlots() =>
        _theme.magicElfUnlock.Take(ActivityHolySystem.MysticPresencedSize).TakeWhile(level => level <= Run.GetLevelNumber()).Count();

    private bool IsUsable(int id) => GetMystic(id) is { Composed: true, Locked: false };

    private int SlotOf(int id) => HolyData.Presence.Take(UnlockedSlotCount).ToList().IndexOf(id);

    private void EquipSkills(int id, bool equip)
    {
        foreach (var skill in GetMystic(id)?.Config.Skills ?? [])
        {
            _ = equip ? _skills.EquipBySystem(skill) : _skills.UnequipBySystem(skill);
        }
    }

    private void RefreshSlot()
    {
        if (CountOpenSlots() is var count && count != UnlockedSlotCount)
        {
            UnlockedSlotCount = count;
            RefreshSkill();
            MSG_SKILL_MYSTIC_REFRESH.Post();
        }
    }

    private void RefreshSkill()
    {
        _equippedSkills.Clear();
        for (var slot = 0; slot < UnlockedSlotCount; slot++)
        {
            _equippedSkills.Add(GetPresenced(slot)?.Config.MagicElfSkill01 ?? Empty);
        }
    }

    private void OnEpisodeUpdate(int levelID, int stage)
    {
        if (stage == LevelBegins)
        {
            RefreshSlot();
            ShowPackage();
            RefreshRedPoint();
        }
    }

    // A spirit that has just come within reach is offered if it is for sale.
    private void ShowPackage() => Offer(GetValidGiftPackage()
        .Where(spirit => spirit.UnlockLv == Run.GetLevelNumber() && _offeredShelves.Add(spirit.PopOffer)));

    // Each arrival lights the tab once, one at a time.
    private void RefreshRedPoint()
    {
        if (Mystics.FirstOrDefault(spirit => spirit.Config.UnlockLv == Run.GetLevelNumber() && !HolyData.RedSet.ContainsKey(spirit.ID))
            is { } arrival)
        {
            HolyData.RedSet[arrival.ID] = HolyData.RedPoint = true;
        }
    }
}
