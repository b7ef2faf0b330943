/*
 * Shows a card for each pair id of the synergy table. ShowPair draws a card entirely from the
 * current synergy state, so the full refresh and a successful raise share it. StarUp asks
 * CanStarUp first, and only then raises the star, redraws that one card and plays the effects.
 */
namespace Game.Events.Holy;

/// <summary>The pairs of spirits that are friends, each with its bonus and the button that raises it.</summary>
public sealed class UIHolyIllustrationView : UIBaseView<UIHolyIllustrationComponents>
{
    private const float CardHeight = 470;
    private const float BonusHeight = 84;
    private const int BonusesOfACard = 2;

    private static HolySynergy Synergy => HolyRuntime.Current.synergy;

    protected override void OnLoadedFunction() =>
        Ui.Info.Clicked.Add(() => UIManager.GetInstance().Open<UIHolyIllustrationAttributeView>());

    protected override void RefreshLocalizationFunction()
    {
        Ui.Pairs.Show(Synergy.table.GetAllIds(), ShowPair);
        Ui.Pairs.Parent.Cascade();
    }

    private static void ShowPair(UIHolyIllustrationComponents.Pair card, int id)
    {
        var star = Synergy.GetSynergyStar(id);
        var (first, second) = Synergy.GetMystics(id);
        card.Root.Name = $"Pair{id}";
        card.First.Set(first, playAnimLock: false);
        card.Second.Set(second, playAnimLock: false);
        var bonuses = Synergy.table.GetShownRow(id, star).properties;
        card.Properties.SetData(bonuses);
        // The base height holds two bonuses and each further one adds 84, so four give 470 + 168 =
        // 638. Max keeps a card with fewer from shrinking.
        card.Root.Height = CardHeight + (BonusHeight * Math.Max(0, bonuses.Length - BonusesOfACard));
        card.Title.Key = Synergy.table.GetTitleKey(id, star);
        card.Story.Key = Synergy.table.GetDescKey(id, star);
        card.Stars.SetStarNum(star);
        // Full stars are tested before composition, and a pair that passes both tests gets null,
        // no reason to rest.
        card.Raise.RestsFor(
            Synergy.IsFullStar(id) ? "tips文字key20" : Synergy.IsMysticComposed(id) ? null : "秘灵未解锁描述文字");
        card.Raise.Caption.Key = Synergy.IsFullStar(id) ? "按钮满级" : star == HolySynergy.Locked ? "按钮解锁" : "按钮升级";
        card.Raise.Clicked.Set(() => StarUp(card, id));
        card.Dot.ActiveValue = Synergy.ShowRedDot(id);
    }

    private static void StarUp(UIHolyIllustrationComponents.Pair card, int id)
    {
        // The pattern fails on None and otherwise binds the refusal to reason, which is then shown
        // as the tip.
        if (Synergy.CanStarUp(id) is not HolyRefusal.None and var reason)
        {
            UICommonTools.ShowCommonTips(reason);
            return;
        }

        Synergy.StarUp(id);
        // Must follow StarUp, because the star, bonuses, height and button are all read again
        // here.
        ShowPair(card, id);
        card.Sparks.Play();
        card.First.Cheer();
        card.Second.Cheer();
        UIManager.GetInstance().PlayOneShot("level-up");
    }
}
