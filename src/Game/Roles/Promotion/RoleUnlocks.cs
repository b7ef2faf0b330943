/*
 * Lists up to two unlocks taken from a UIRoleUpgradeModel: an effect cell and a passive skill.
 * Show rebuilds the entries on each call, so it can be called again after a change of language,
 * and then sets its own visibility by their number.
 */
namespace Game.Roles;

/// <summary>The effect and the skill that a new level or star has unlocked; it hides itself when there is neither.</summary>
public sealed class RoleUnlocks : Column
{
    private const string UnlockedKey = "角色界面解锁说明文字";

    private Repeater<RoleUnlocksComponents.Entry> Entries => field ??= RoleUnlocksComponents.Bind(this).Entries;

    public void Show(UIRoleUpgradeModel step)
    {
        Entries.Count = 0;
        if (step.CellTableData is { } cell)
        {
            // A promotion cell has a complete title of its own; other cells put the name of their
            // kind into the shared unlock text.
            var title = cell.isPromotionCell ? Localization.Format("角色界面突破解锁效果") : Unlocked("角色系统被动效果栏名称");
            Add("ui-item-epic", cell.icon, title, RoleTexts.Effect(cell, step.PromotionLv), level: "");
        }

        // An ID of 0 means that no skill rose, so no entry is added.
        if (step.PassiveSkillID > 0)
        {
            var name = RoleTexts.SkillName(step.PassiveSkillID);
            Add("ui-slot", step.PassiveSkillIcon, Unlocked("角色系统被动技能栏名称"), name, UIHelper.FormatLevel(step.PassiveSkillLv));
        }

        Active = Entries.Count > 0;
    }

    private static string Unlocked(string kindKey) => Localization.Format(UnlockedKey, Localization.Format(kindKey));

    private void Add(string frame, string icon, string title, string text, string level)
    {
        var entry = Entries.Add();
        entry.Frame.Show(frame);
        entry.Icon.Show(icon);
        entry.Title.Text = title;
        entry.Text.Text = text;
        entry.Level.Text = level;
    }
}
