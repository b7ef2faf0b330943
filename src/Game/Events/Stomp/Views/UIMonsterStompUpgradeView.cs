/*
 * Shows the shelter's level with one line per skill and raises it on a click. The view keeps no
 * state: RefreshLocalizationFunction derives level, lines and price from the proxy, and the click
 * handler calls it again after a successful upgrade.
 */
namespace Game.Events.Stomp;

/// <summary>Raises the shelter for the rest of the event: more lives, then repairs, then free spikes.</summary>
public sealed class UIMonsterStompUpgradeView : UIBaseView<UIMonsterStompUpgradeComponents>
{
    private static readonly Skill[] Skills =
    [
        new("icon-heart", "stomp_skill_lives", home => home.Hp),
        new("icon-at-regen", "stomp_skill_repair", home => home.HPRecoverCD),
        new("icon-cur-spikes", "stomp_skill_spikes", home => home.SkillCD),
    ];

    private static PurchaseEventMonsterStompProxy Store => PurchaseEventMonsterStompProxy.GetInstance();

    protected override void OnLoadedFunction() => Ui.Raise.Clicked.Add(() =>
    {
        // The call both attempts the upgrade and reports the outcome; on false a tip appears and
        // nothing is redrawn.
        if (!Store.UpgradeShelter())
        {
            UICommonTools.ShowTips("庄园界面文字key29");
            return;
        }

        Ui.Home.Bump(1.2f);
        Ui.Sparks.Play();
        SoundManager.GetInstance().PlayOneshotSound("upgrade");
        RefreshLocalizationFunction();
    });

    protected override void RefreshLocalizationFunction()
    {
        Ui.Level.Format("抽卡概率界面文字key02", Store.GetShelterLevel());
        Ui.Skills.Show(Skills, ShowSkill);
        // At the top level there is no next shelter, so the button gives way to the max mark and
        // the price falls to 0.
        Ui.Raise.Active = Store.NextShelter != null;
        Ui.Max.Active = !Ui.Raise.Active;
        Ui.Raise.Show(GameConstants.CURRENCY_TYPE_MONSTER_STOMP_HOME_EXP, Store.NextShelter?.UpgradeCost ?? 0);
    }

    private static void ShowSkill(UIMonsterStompUpgradeComponents.Line line, Skill skill)
    {
        var now = skill.Value(PurchaseEventMonsterStompProxy.GetShelterLevelConfig(Store.GetShelterLevel())!);
        line.Icon.Show(skill.Icon);
        line.Words.Key = skill.Key;
        line.Now.Text = now > 0 ? $"{Localization.Format("怪兽踩踏技能解锁条件1")}{now}" : "";
        // Going from 2 to 3 shows "» 3"; going from 0 to 1 shows a plain "1" under the mask, with
        // the current value left empty.
        line.Then.Text = Store.NextShelter is { } next && skill.Value(next) > 0 ? $"{(now > 0 ? "» " : "")}{skill.Value(next)}" : "";
        line.Mask.Active = now <= 0;
        // First goes by table order and throws when no level gives the skill a value above 0.
        line.UnlockLevel.Format("stomp_skill_from", Rows<MonsterStompConfig.HomeItem>.All.First(home => skill.Value(home) > 0).Lv);
    }

    private sealed record Skill(string Icon, string Key, Func<MonsterStompConfig.HomeItem, float> Value);
}
