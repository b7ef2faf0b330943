/*
 * Runs the skill page from two lists: the sockets, found once on loading, and a snapshot of all
 * skills that Refresh rebuilds. Taps on cards and sockets end in Toggle or Replace, which change
 * the skill system and then refresh the page. When equipping fails, the skill is kept as the
 * newcomer, and the page hides the list until a filled slot is tapped or the exchange is called
 * off. Unlock effects run apart from this, driven by a flag on each saved slot.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The skill page of the hero tab: six slots around the hero, and the cards of all skills.</summary>
public sealed class UISkillmentView : UIBaseView<UISkillmentComponents>
{
    /// <summary>The one step of a guide in which a tap on a card opens it.</summary>
    private const int GuideStep = 1307;

    /// <summary>
    /// Runs parallel to Slots: socket i shows slot i, so both must keep the same order and length.
    /// </summary>
    private List<SkillSocket> _sockets = [];
    private List<SkillProp> _skills = [];
    /// <summary>
    /// Only its ID is read later, since the level and copies in it may be out of date after a
    /// refresh.
    /// </summary>
    private SkillProp? _newcomer;

    /// <summary>A skill that found no free slot waits for the player to say which one it replaces.</summary>
    public bool InReplaceState => _newcomer is not null;

    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    private static PropGrowthSystem Props => Skills.PropGrowthSystem;

    private static SkillSlot[] Slots => Skills.ProxyLogic.Slots;

    public override UIModel? CreateSample()
    {
        SkillSamples.Learn();
        return null;
    }

    /// <summary>Closes the window of the selected skill, if it is open.</summary>
    public static void OnCheckCloseSelect() => UIManager.GetInstance().Close<UISkillmentSelectView>();

    protected override void OnLoadedFunction()
    {
        // Inactive sockets are included, as leaving one out would shift the index of those after
        // it.
        _sockets = Ui.Sockets.GetAllBelow<SkillSocket>(includeInactive: true);
        foreach (var (index, socket) in _sockets.Index())
        {
            socket.Clicked.Add(() => OnSlotTapped(index));
            // The slot is read at the moment of the click, so the handler acts on whatever skill
            // the slot holds by then.
            socket.Remove.Clicked.Add(() => Toggle(Slots[index].skillId));
        }

        Ui.Exchange.Clicked.Add(ExitReplaceState);
        Ui.BatchIntensify.Clicked.Add(OnClickBatchIntensifyButton);
        Ui.BatchIntensify.Refused.Add(() => Props.ExplainNoUpgrade(PROP_TYPE_SKILL));
        Ui.Summon.JumpsTo(SystemIds.Summon, PROP_TYPE_SKILL);
    }

    protected override void OnOpenFunction()
    {
        // The select window can upgrade a skill without telling this page, so closing a view
        // brings the cards up to date.
        UIManager.GetInstance().OnViewClose.Add(OpenScope, _ => Refresh());
        MSG_SKILL_UNLOCK.Listen(OpenScope, _ => PlayUnlocks());
        // Drops a newcomer left from an earlier visit, and its Refresh fills cards and sockets
        // before they cascade in below.
        ExitReplaceState();
        Ui.Stage.Show(SystemsManager.GetInstance().roleSystem.ProxyLogic.CurrentRoleID);
        Ui.List.Offset = Vector2.Zero;
        Ui.Cards.Parent.Cascade();
        Ui.Sockets.Cascade();
        Skills.SendToBI();
    }

    protected override void OnOpenAnimationDoneFunction() => PlayUnlocks();

    protected override void RefreshLocalizationFunction() => Refresh();

    protected override void OnCloseFunction() => OnCheckCloseSelect();

    private static string BonusText(int attribute) =>
        $"{AttributeMsgTableData.GetName(attribute)} {Props.GetTotleHavingBonus_str(PROP_TYPE_SKILL, attribute)}";

    private void Refresh()
    {
        // Ids without a prop row give null, and OfType drops them, so the owned count and total
        // leave them out too.
        _skills = [.. Props.tableDatas.GetPropIDsByPropType(PROP_TYPE_SKILL).Select(id => SkillProp.Of(id, Props)).OfType<SkillProp>()];
        Ui.Cards.Show(_skills, (cell, skill) => ShowCard(cell.Root, skill));
        Ui.Owned.Text = $"{_skills.Count(skill => skill.IsOwned)}/{_skills.Count}";
        Ui.Bonus.Text = $"{BonusText(COMBAT_ATTRIBUTE_ATTACK_POWER)}   {BonusText(COMBAT_ATTRIBUTE_HP_MAX)}";
        Ui.BatchIntensify.Interactable = Ui.BatchIntensifyDot.ActiveValue = _skills.Exists(skill => skill.CanUpgrade);
        RefreshEquiped();

        Ui.List.Active = !InReplaceState;
        Ui.Exchange.Active = InReplaceState;
        if (_newcomer is not null)
        {
            // Looked up again by ID in the list rebuilt above, so the card shows the current
            // level.
            Ui.Newcomer.Show(Find(_newcomer.ID)!, isEquipped: false);
            Ui.Newcomer.Toggle.Active = false;
        }
    }

    private void RefreshEquiped()
    {
        // The first locked slot alone names its condition: with slots 0 to 3 open, index 4 does.
        // With none locked this is -1, which matches no index.
        var nextToOpen = Array.FindIndex(Slots, slot => slot.isLock);
        foreach (var (index, slot) in Slots.Index())
        {
            _sockets[index].Show(slot, slot.isLock ? null : Find(slot.skillId), InReplaceState);
            _sockets[index].ShowCondition(index == nextToOpen ? SkillmentSystem.SlotSystemIDs[index] : null);
        }
    }

    private void PlayUnlocks()
    {
        // Must come before the flags are cleared: a slot with playAni set is drawn with its
        // padlock, which the effect then bursts off. Afterwards the running tween keeps the
        // padlock through further refreshes.
        RefreshEquiped();
        foreach (var (slot, socket) in Slots.Zip(_sockets).Where(pair => pair.First.playAni))
        {
            slot.playAni = false;
            socket.PlayUnlock();
            Skills.ProxyLogic.SaveData();
        }
    }

    private SkillProp? Find(int skillId) => _skills.Find(skill => skill.ID == skillId);

    private void ShowCard(UISkillmentItemView card, SkillProp skill)
    {
        card.Name = $"{skill.ID}";
        card.Show(skill, Skills.ProxyLogic.IsEquiped(skill.ID));
        // Cards are shown again on every refresh, hence Set here, where the handlers wired once on
        // loading use Add.
        card.Clicked.Set(() => OpenSelectPanel(skill.ID));
        card.Toggle.Clicked.Set(() => Toggle(skill.ID));
    }

    private void OpenSelectPanel(int skillId)
    {
        // Outside a tutorial the window opens. Within one it opens at step 1307 only; at 1306,
        // say, the tap does nothing.
        if (UIManager.GetInstance() is not { InTutorial: true, TutorialStepID: not GuideStep })
        {
            UIManager.GetInstance().Open<UISkillmentSelectView>(new UISkillmentSelectModel(skillId, Toggle));
        }
    }

    private void OnSlotTapped(int index)
    {
        var slot = Slots[index];
        if (slot.isLock)
        {
            UICommonTools.ShowUnlockTips(SkillmentSystem.SlotSystemIDs[index]);
        }
        else if (slot.skillId <= 0)
        {
            GlideToCandidate();
        }
        else if (_newcomer is not null)
        {
            Replace(slot.skillId, _newcomer.ID);
        }
        else
        {
            OpenSelectPanel(slot.skillId);
        }
    }

    /// <summary>
    /// Has three outcomes: an equipped skill is taken off, another goes into a slot, and one that
    /// Equip turns down becomes the newcomer. The select window gets this method as its model's
    /// action.
    /// </summary>
    private void Toggle(int skillId)
    {
        if (Skills.ProxyLogic.IsEquiped(skillId))
        {
            Skills.Unequip(skillId);
        }
        else if (Skills.Equip(skillId))
        {
            Celebrate(skillId);
        }
        else
        {
            _newcomer = Find(skillId);
            Ui.Exchange.SlideIn();
        }

        Refresh();
    }

    private void Replace(int oldId, int newId)
    {
        if (Skills.Replace(oldId, newId))
        {
            Celebrate(newId);
        }
        else
        {
            Log.Error("Replace Skill Failed");
        }

        // Ends the replace state after a failure as well, and redraws the page through its
        // Refresh.
        ExitReplaceState();
    }

    private void ExitReplaceState()
    {
        _newcomer = null;
        Refresh();
    }

    // The hero tries the new skill out at once.
    private void Celebrate(int skillId)
    {
        // Call this only once the skill sits in a slot; otherwise the search gives -1, which is no
        // valid socket index.
        _sockets[Array.FindIndex(Slots, slot => slot.skillId == skillId)].PlayArrival();
        UIManager.GetInstance().PlayOneShot("upgrade");
        if (Find(skillId)?.Data?.animationName is { Length: > 0 } clip)
        {
            Ui.Stage.Figure.PlayOnce(clip);
        }
    }

    private void GlideToCandidate()
    {
        // Takes the last match in list order. The index also fits Ui.Cards, because Refresh filled
        // the cards from this same list.
        var index = _skills.FindLastIndex(skill => skill.IsOwned && !Skills.ProxyLogic.IsEquiped(skill.ID));
        if (index < 0)
        {
            UICommonTools.ShowTips("skill_none_to_equip");
            return;
        }

        Ui.List.GlideTo(Ui.List.OffsetCentering(Ui.Cards[index].Root), Theme.NumberOf("slide-seconds"));
        Ui.Cards[index].Root.Toggle.Bump(1.3f);
    }

    private void OnClickBatchIntensifyButton()
    {
        Props.BatchIntensifyProp(PROP_TYPE_SKILL);
        Refresh();
    }
}
