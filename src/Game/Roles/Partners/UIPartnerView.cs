/*
 * Draws the places and the partner cards from PartnerSystem, and switches between browsing and
 * exchanging. Select is the one way to change mode: it stores the newcomer, marks the placed
 * partners with a hand and calls Refresh, which redraws everything. A newcomer comes from a card's
 * toggle or from a detail pop-up that has just closed. In exchange mode a tap on an occupied place
 * swaps the two partners and returns to browsing.
 */
using static Game.Config.GameConstants;

namespace Game.Roles;

/// <summary>The five places in the street and the cards of all partners. With no place free, a newcomer asks who goes home.</summary>
public sealed class UIPartnerView : UIBaseView<UIPartnerComponents>
{
    private const float SecondsBetweenHops = 0.06f;

    private FigureStand[] _stands = [];
    /// <summary>
    /// Null while browsing; otherwise the partner waiting for a place, which puts the screen in
    /// exchange mode.
    /// </summary>
    private PartnerMember? _newcomer;

    private static PartnerSystem Partners => SystemsManager.GetInstance().Partner;

    public override UIModel? CreateSample()
    {
        RoleSamples.GatherPartners();
        return null;
    }

    protected override void OnLoadedFunction()
    {
        // The array index is the slot number, and the same number indexes Partners.presences and
        // PartnerSystem.systemOpenIDList, so the three must keep the same order.
        _stands = [.. Enumerable.Range(0, PARTNER_COUNT).Select(slot => Ui.Stands.Require<FigureStand>($"place{slot}"))];
        foreach (var (slot, stand) in _stands.Index())
        {
            stand.Clicked.Add(() => OnStandTapped(slot));
        }

        Ui.Exchange.Clicked.Add(() => Select(null));
        Ui.Intensify.Clicked.Add(UpgradeAll);
        Ui.Intensify.Refused.Add(() => Partners.PropGrowthSystem.ExplainNoUpgrade(PROP_TYPE_PARTNER));
        Ui.Summon.JumpsTo(SystemIds.Summon, PROP_TYPE_PARTNER);
    }

    protected override void OnOpenFunction()
    {
        UIManager.GetInstance().OnViewClose.Add(OpenScope, OnViewClosed);
        Select(null);
        Ui.List.Offset = Vector2.Zero;
        Ui.Cards.Parent.Cascade();
        // The stands hop in order of their position on screen, not of their slot. The first starts
        // at once and the fifth after 4 × 0.06 = 0.24 seconds.
        foreach (var (turn, stand) in _stands.OrderBy(stand => stand.CenterX.Pixels).Index())
        {
            stand.HopOn(turn * SecondsBetweenHops);
        }

        BIEventHelper.SendPartnerEvent("openview");
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    protected override void OnReciveRefreshMessage() => Refresh();

    private void OnViewClosed(string viewName)
    {
        // Only detail pop-ups with buttons count. If Selected is null, as after a plain close,
        // Select(null) still runs and redraws the cards with whatever changed in the pop-up.
        if (UIManager.GetInstance().GetPanelLastedOpenModel(viewName) is UIPartnerDetailModel { Tips: false } detail)
        {
            Select(detail.Selected);
        }
    }

    private void Select(PartnerMember? newcomer)
    {
        _newcomer = newcomer;
        // The hand flags live on the members and are read by ShowStand, so they must be set before
        // Refresh.
        Partners.presences.ForEach(member => member.hand = newcomer is not null && member.present);
        Refresh();
    }

    private void Refresh()
    {
        var bonus = Partners.PropGrowthSystem.GetTotleHavingBonus_str(PROP_TYPE_PARTNER, COMBAT_ATTRIBUTE_ATTACK_POWER);
        Ui.Bonus.Text = $"{Localization.Format("角色属性key01")} {bonus}";
        Ui.Owned.Text = $"{Partners.all.Count(member => member.possess)}/{Partners.all.Count}";
        Ui.Intensify.Interactable = Ui.IntensifyDot.ActiveValue = Partners.doesShowIntensifyReddot;
        Ui.Cards.Show(Partners.all, (cell, member) => ShowCard(cell.Root, member));
        foreach (var (slot, member) in Partners.presences.Index())
        {
            ShowStand(slot, member);
        }

        // The card list and the exchange panel take turns: exactly one of them is active.
        Ui.List.Active = _newcomer is null;
        Ui.Exchange.Active = _newcomer is not null;
        if (_newcomer is not null)
        {
            Ui.Newcomer.Show(_newcomer);
            Ui.Newcomer.Toggle.Active = false;
        }
    }

    private void ShowCard(PartnerCard card, PartnerMember member)
    {
        card.Name = $"{member.id}";
        card.Show(member);
        card.Clicked.Set(() => OpenDetail(member));
        // A true result means no place was free, so this partner becomes the newcomer. Otherwise
        // Select(null) just redraws the new state.
        card.Toggle.Clicked.Set(() => Select(Partners.Toggle(member) ? member : null));
    }

    private void ShowStand(int slot, PartnerMember member)
    {
        var stand = _stands[slot];
        stand.ShowsHand = member.hand;
        if (member.present)
        {
            stand.ShowFigure(member.icon.Sprite, UIHelper.FormatLevel(member.level));
        }
        else if (member.locked)
        {
            stand.ShowLocked(UICommonTools.ShortUnlockText(PartnerSystem.systemOpenIDList[slot]));
        }
        else
        {
            // An entry that is neither present nor locked stands for a free place.
            stand.ShowFree(isNext: true, Localization.Format("partner_free_place"));
        }

        // The flag is cleared as it is used, so the next Refresh does not play the unlocking
        // again.
        if (member.playLockAnim)
        {
            member.playLockAnim = false;
            stand.PlayUnlock();
        }
    }

    private void OnStandTapped(int slot)
    {
        var member = Partners.presences[slot];
        if (member.locked)
        {
            UICommonTools.ShowUnlockTips(PartnerSystem.systemOpenIDList[slot]);
        }
        else if (!member.present)
        {
            GlideToCandidate();
        }
        else if (_newcomer is not null)
        {
            // Both partners are passed by id, the one leaving first. Select(null) then drops the
            // newcomer, the hands and the exchange panel.
            Partners.Replace(member.id, _newcomer.id);
            Select(null);
        }
        else
        {
            OpenDetail(member);
        }
    }

    private void GlideToCandidate()
    {
        // Finds the first partner that is owned but not placed; with none, FindIndex gives -1 and
        // nothing moves. The index also fits Ui.Cards, because Refresh fills the cards from the
        // same list in the same order.
        if (Partners.all.FindIndex(member => member is { possess: true, present: false }) is >= 0 and var index)
        {
            Ui.List.GlideTo(Ui.List.OffsetCentering(Ui.Cards[index].Root), Theme.NumberOf("slide-seconds"));
            Ui.Cards[index].Root.Toggle.Bump(1.3f);
        }
    }

    private static void OpenDetail(PartnerMember member) =>
        UIManager.GetInstance().Open<UIPartnerDetailView>(new UIPartnerDetailModel(Partners, member, tips: false));

    private void UpgradeAll()
    {
        // No id is passed here, unlike in the detail pop-up, which names its one partner. The
        // levels, the bonus and the dot may all have changed, hence the full Refresh.
        Partners.PropGrowthSystem.BatchIntensifyProp(PROP_TYPE_PARTNER);
        Refresh();
    }
}
