/*
 * Fills a panel with one hero's effects and skills at a given level and runs a tip that floats
 * above a tapped effect. Refresh stores the hero and level; unlock checks, tip texts and tap
 * handlers read them later. PassInRoleSystem belongs before Refresh, because maximum level, stars,
 * unlocks and team sums come from that system. IsWide and IsTall are read once while the panel is
 * built, so they must be set by then.
 */
namespace Game.Roles;

/// <summary>What a hero brings at a level: the effects for the whole team, the passive skills and the death skill.</summary>
public sealed class UIRoleMsgsPanelView : Column
{
    /// <summary>The level that shows a hero fully grown.</summary>
    public const int Preview = -1;

    /// <summary>
    /// Stands in for the hero's own level of each skill during a preview, so nothing there appears
    /// locked.
    /// </summary>
    public const int SKILL_PREVIEW_LVEVL = 5;

    /// <summary>
    /// Compared with a total already turned into percent, so 10000 means a summed share of 100.
    /// </summary>
    private const float LongestPlainTotal = 10000;
    private const float TipGap = 18;
    private const float LockedAlpha = 0.6f;
    private const float TallRow = 92;
    private const float TallGap = 18;
    private const int RoomyRow = 4;
    private const float CrowdedScale = 0.84f;
    private const string StarIcon = "<sprite name=icon-star>";

    private int _roleID;
    private int _level;
    /// <summary>
    /// The effect whose tip is open, or null while the tip is hidden; ToggleTip compares against
    /// it.
    /// </summary>
    private RoleCellTableData? _explained;

    /// <summary>A wide panel has room to name its skills, and its effects beside their values.</summary>
    public bool IsWide { get; set; }

    /// <summary>A tall panel spreads its rows.</summary>
    public bool IsTall { get; set; }

    /// <summary>The main game's unless another was passed in.</summary>
    private RoleSystem Roles { get => field ?? SystemsManager.GetInstance().roleSystem; set; }

    /// <summary>
    /// Read afresh on each use, also in a preview, which replaces only the level.
    /// </summary>
    private int Stars => Roles.ProxyLogic.GetRolePormotionLevel(_roleID);

    private UIRoleMsgsPanelComponents Parts => field ??= UIRoleMsgsPanelComponents.Bind(this);

    public void PassInRoleSystem(RoleSystem roleSystem) => Roles = roleSystem;

    public void Refresh(int roleID, int roleLevel)
    {
        // Any negative level counts as a preview and is swapped for the hero's maximum, so _level
        // never keeps the marker and later comparisons with unlock levels work.
        var isPreview = roleLevel < 0;
        (_roleID, _level) = (roleID, isPreview ? Roles.GetMaxLevel(roleID) : roleLevel);
        var role = Roles.tableDatas.GetRoleTableData(roleID);
        var hidesDeathSkill = Battlefield.IsThemeRunning;
        // While the theme runs, only passive skills stay. An unknown hero yields empty lists,
        // which leaves the panel without rows instead of failing.
        var skills = (role?.skillTableDatas ?? []).Where(skill => skill is RolePassiveSkillTableData || !hidesDeathSkill).ToList();

        Parts.Effects.Show(role?.cellTableDatas ?? [], ShowEffect);
        Parts.Skills.Show(skills, (cell, skill) => ShowSkill(cell, skill, isPreview ? SKILL_PREVIEW_LVEVL : LevelOf(skill)));
        foreach (var cell in Parts.Skills)
        {
            // In a narrow panel four skills keep full size, while five shrink to 0.84.
            cell.Slot.SetScale(IsWide || skills.Count <= RoomyRow ? 1 : CrowdedScale);
        }

        Parts.DeathHelp.Active = skills.Exists(skill => skill is RoleDeathSkillTableData);
        // The cells may now belong to another hero or level, so an open tip would explain the
        // wrong thing.
        HideTip();
    }

    protected override void OnBuilt()
    {
        Parts.EffectGrid.Columns = IsWide ? 3 : 2;
        if (IsTall)
        {
            (Gap, Parts.EffectGrid.Cell) = (TallGap, new Vector2(0, TallRow));
        }

        Parts.Tip.Clicked.Add(HideTip);

        // The tip is drawn over everything, and would lie across the next window.
        UIManager.GetInstance().OnViewOpen.Add(Scope, _ => HideTip());
        Parts.DeathHelp.Clicked.Add(() => UIManager.GetInstance().Open<UIInfoView>(
            new UIInfoModel { TitleKey = "死亡技能说明标题", ContentKey = "死亡技能说明内容", BtnKey = "按钮 OK" }));
    }

    /// <summary>
    /// Maps a skill that is not unlocked to 0, which ShowSkill draws as locked.
    /// </summary>
    private int LevelOf(RoleSkillBaseTableData skill) => Roles.IsUnlockSkill(_roleID, skill.skillID, out var level) ? level : 0;

    private void ShowEffect(UIRoleMsgsPanelComponents.Effect view, RoleCellTableData cell)
    {
        var isUnlocked = cell.IsUnlocked(_level, Stars);
        var condition = cell.isPromotionCell ? $"{StarIcon}{cell.unlockPromotionLevel}" : UIHelper.FormatLevel(cell.unlcokLevel);
        view.Root.Name = $"Effect{cell.index}";
        view.Icon.Show(cell.icon);
        UIHelper.SetText(view.Title, IsWide ? cell.mark.name : "");
        UIHelper.SetText(view.Caption, IsWide ? "" : cell.mark.name);
        view.Icon.Grey = !isUnlocked;
        // One label serves both states: the gain at the current stars once unlocked, otherwise the
        // star or level that opens the effect.
        view.Value.Text = isUnlocked ? RoleTexts.SignedPercent(cell.ValueAt(Stars)) : condition;
        view.Value.Color = Theme.ColorOf(isUnlocked ? "text-up" : "text-sub");
        view.Root.Clicked.Set(() => ToggleTip(cell, view.Root));
    }

    private void ShowSkill(UIRoleMsgsPanelComponents.Skill view, RoleSkillBaseTableData skill, int level)
    {
        view.Root.Name = $"Skill{skill.skillID}";
        view.Icon.Show(skill.skillIcon);
        UIHelper.SetText(view.Title, IsWide ? RoleTexts.SkillName(skill.skillID) : "");
        view.Icon.Grey = level < 1;
        view.Icon.Alpha = level > 0 ? 1 : LockedAlpha;
        view.Slot.Show(level > 0 ? "ui-slot" : "ui-slot-empty");
        view.Level.Text = UIHelper.FormatLevel(skill.ShownLevel(level));
        view.Level.Active = level > 0;
        view.Padlock.Active = level < 1;
        // Hands on the level drawn here, so a skill opened from a preview is also explained at the
        // preview level.
        view.Root.Clicked.Set(() =>
            UIManager.GetInstance().Open<UIRolePassiveSkillView>(new UIRoleSkillModel(_roleID, skill.skillID, level)));
    }

    private void HideTip()
    {
        _explained = null;
        Parts.Tip.Active = false;
    }

    private void ToggleTip(RoleCellTableData cell, Widget anchor)
    {
        // A second tap on the same effect closes its tip; a tap on another moves the tip there.
        if (cell == _explained)
        {
            HideTip();
            return;
        }

        _explained = cell;
        // A star effect not yet reached is described at the stars that open it: with 2 stars and
        // an unlock at 4 the text uses 4, with 5 stars it uses 5.
        Parts.TipTitle.Text = RoleTexts.Effect(cell, Math.Max(Stars, cell.unlockPromotionLevel));
        Parts.TipText.Key = cell.isPromotionCell ? "角色界面突破属性说明" : "角色系统tips属性说明";
        UIHelper.SetText(Parts.TipNote, cell.isPromotionCell ? PromotionNote(cell) : LevelNote(cell));

        // The middle of the tapped cell's upper edge, measured from the panel's upper left corner.
        // In a panel 400 high with the cell's top at 150, the tip's bottom margin becomes 400 -
        // 150 + 18 = 268, which leaves it 18 above the cell.
        var point = ToLocal(anchor.WorldRect.Center with { Y = anchor.WorldRect.Min.Y }) - LocalRect.Min;
        Parts.Tip.Bottom = Size.Y - point.Y + TipGap;
        // The arrow is placed within the tip, so the tip's own left offset is taken off.
        Parts.Arrow.CenterX = point.X - Parts.Tip.Left.Pixels;
        Parts.Tip.Active = true;
        Parts.Tip.PopIn();
    }

    /// <summary>
    /// Empty once the level is reached, so the note only appears for a locked effect.
    /// </summary>
    private string LevelNote(RoleCellTableData cell) => _level < cell.unlcokLevel
        ? $"{Localization.Format("角色技能解锁key")} {Localization.Format("角色技能解锁等级key", cell.unlcokLevel)}"
        : "";

    private string PromotionNote(RoleCellTableData cell)
    {
        var total = Roles.GetAllRolePromotionAttributeValueSum(cell.mark.affectedAttributeID) * 100;
        // A sum of 0.125 becomes 12.5 and reads "12.50" in every culture; only totals above 10000
        // go through OperationData's own formatting.
        var amount = total > LongestPlainTotal ? OperationData.Create(total, 0).ToString() : FormattableString.Invariant($"{total:F2}");
        var sum = Localization.Format("role_all_heroes", $"{cell.mark.name} {RoleTexts.Gain($"+{amount}%")}");
        // Until the stars suffice, the unlock condition stands on a line above the sum.
        return Stars >= cell.unlockPromotionLevel
            ? sum
            : $"{Localization.Format("角色界面突破属性解锁条件", $"{StarIcon}{cell.unlockPromotionLevel}")}<br>{sum}";
    }
}
