/*
 * Prepares a fight: shows the guardian's attributes as the active weak spots change them, a card
 * for each slot, and the places of the team. RefreshLocalizationFunction redraws all of it from
 * TowerSystem and TowerProxy, and runs again after a purchase, a video, a team change or a reroll.
 * Fight hands the layer's level and the team to the level flow by message.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Towers;

/// <summary>Before a layer is fought: its guardian, its four weak spots, and the team that makes use of them.</summary>
public sealed class UITowerEnterView : UIBaseView<UITowerEnterComponents>
{
    /// <summary>
    /// Indexed by a buff's quality, so it must have an entry for each quality in use: quality 2
    /// takes frame 5.
    /// </summary>
    private static readonly int[] BuffFrames = [1, 3, 5, 7];

    private static TowerSystem Tower => TowerSystem.GetInstance();

    private static TowerProxy Store => TowerProxy.GetInstance();

    public override UIModel? CreateSample()
    {
        RoleSamples.GrowHeroes();
        // ToggleRole would take out a hero who is already in the team, so stored ids are left out
        // first.
        RoleTableDatas.GetInstance().RoleIDs.Take(TowerProxy.MaxRoleCount).Except(Store.GetRoleIds()).ToList().ForEach(Store.ToggleRole);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Team.Clicked.Add(ChooseTeam);
        Ui.Fight.Clicked.Add(Fight);
        Ui.Help.Clicked.Add(() => UIInfoTextScrollView.Show("爬塔弱点说明key02", "爬塔弱点说明key01"));
    }

    protected override void OnOpenFunction()
    {
        Pause();
        Ui.Boss.Figure = Tower.Layer.bossSpineAsset;
        // UITowerChooseRoleView posts this when it closes, so the team is redrawn once and not for
        // each change in the draft.
        MSG_TOWER_CHANGE_ROLE.Listen(OpenScope, RefreshLocalizationFunction);
        // This reports the closing of other views too; ShowRerolled picks out the reroll view by
        // its name.
        UIManager.GetInstance().OnViewClose.Add(OpenScope, ShowRerolled);
    }

    protected override void RefreshLocalizationFunction()
    {
        // Has to come before the cards and attributes are drawn, since both depend on what the
        // slots hold.
        Tower.FillEmptySlots();
        Ui.Panel.Title.Text = $"{Tower.GetTowerTitleText()} Lv.{Tower.Layer.towerID}";
        Ui.Attributes.Show([COMBAT_ATTRIBUTE_HP_MAX, COMBAT_ATTRIBUTE_ATTACK_POWER], ShowAttribute);
        Ui.Buffs.Show(TowerSystem.Slots, ShowBuff);
        Ui.Places.Show([.. Enumerable.Range(0, TowerProxy.MaxRoleCount)], ShowPlace);
    }

    private void ShowRerolled(string view)
    {
        if (view == nameof(UITowerRerollView))
        {
            RefreshLocalizationFunction();
        }
    }

    private static void ChooseTeam() => UIManager.GetInstance().Open<UITowerChooseRoleView>();

    private static string Percent(float share) => UIHelper.FormatPercent(share, "0.#");

    private static void ShowAttribute(UITowerEnterComponents.Attribute line, int attributeID)
    {
        var (tables, layer) = (PropertyTableDatas.GetInstance(), Tower.Layer);
        var (mantissa, power) = attributeID == COMBAT_ATTRIBUTE_HP_MAX
            ? tables.GetLevelDiffHp(layer.levelID, index: 0)
            : tables.GetLevelDiffAttack(layer.levelID, index: 0);
        var change = Tower.GetAllActiveSkillValue(attributeID);
        // The change is a share applied to the mantissa alone: with a mantissa of 5 and a change
        // of -0.2 the factor becomes 4, and the power stays as it was.
        var value = tables.GetPropertyTableData(layer.monterID, attributeID) * OperationData.Create(mantissa * (1 + change), power);
        line.Icon.Show(AttributeMsgTableData.GetIconName(attributeID));
        line.Title.Text = AttributeMsgTableData.GetName(attributeID);
        line.Value.Text = UIHelper.FormatAmount(value);
        line.Change.Text = change == 0 ? "" : Percent(change);
    }

    private static void ShowPlace(UITowerEnterComponents.Place place, int index)
    {
        var team = Store.GetRoleIds();
        // Places beyond the team's size have no role, and the null marks them as free in the lines
        // below.
        var role = index < team.Count ? RoleTableDatas.GetInstance().GetRoleTableData(team[index]) : null;
        place.Stand.Clicked.Set(ChooseTeam);
        UIHelper.SetImage(place.Sign, role?.collectionIcon);
        place.Serves.Text = role is null ? Localization.Format("爬塔弱点本地化10") : Tower.DescribePlace(index);
        // Three grounds: a free place, a hero who serves no slot, and a hero who serves one.
        place.Ground.Color = Theme.ColorOf(role is null ? "common" : Tower.SlotOf(index) == TowerSystem.NoSlot ? "relic" : "fine");
        if (role is null)
        {
            // Only the first free place is the next to fill: with two heroes that is index 2, not
            // index 3.
            place.Stand.ShowFree(isNext: index == team.Count);
        }
        else
        {
            place.Stand.ShowFigure(role.spineAsset);
        }
    }

    private static void Fight()
    {
        var team = Store.GetRoleIds();
        // An empty team gets a tip and stays on this screen, so the level message never carries an
        // empty list.
        if (team.Count == 0)
        {
            UICommonTools.ShowTips("主角替换提示文字");
            return;
        }

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(Tower.Layer.levelID, team);
    }

    private void ShowBuff(UITowerEnterComponents.Buff card, int slot)
    {
        card.Root.Name = $"Buff{slot + 1}";
        card.Number.Text = $"{slot + 1}";
        card.Filled.Active = card.Reroll.Active = TowerSystem.IsFilled(slot);
        // The card is drawn again on each refresh, so its handlers are set and not added.
        card.Reroll.Clicked.Set(() => UIManager.GetInstance().Open<UITowerRerollView>(new UITowerRerollModel(slot)));
        ShowOffers(card, slot);
        // ShowWeakSpot looks up the slot's constellation and buff without checks of its own, so it
        // must be reached only for a filled slot that has a skill.
        if (TowerSystem.IsFilled(slot) && TowerSystem.GetSkill(slot) is { } skill)
        {
            ShowWeakSpot(card, slot, skill);
        }
    }

    // The first slot can be bought or watched for, the middle ones are bought once the videos are used up, and the last is only bought.
    private void ShowOffers(UITowerEnterComponents.Buff card, int slot)
    {
        // For an empty slot 1, videos left means Video on and Buy off, and used up means the
        // reverse. Slot 0 shows both in either case. A filled slot shows neither.
        var (isEmpty, isUsedUp) = (!TowerSystem.IsFilled(slot), AdSystem.GetInstance().AdIsReachUpperLimit(TowerSystem.AdID));
        var isMiddle = slot is 1 or 2;
        card.Buy.Active = isEmpty && (!isMiddle || isUsedUp);
        card.Buy.Show(CURRENCY_TYPE_BLUE_DIAMOND, (long)TowerSystem.FillPrice);
        card.Buy.Clicked.Set(() => Buy(slot));
        card.Video.Active = isEmpty && slot != TowerSystem.Slots[^1] && (!isMiddle || !isUsedUp);
        card.Video.Show(TowerSystem.AdID, Localization.Format("爬塔弱点本地化07"));
        // The video ends at some later time, so the refresh is wrapped to depend on this view
        // still being open.
        card.Video.Clicked.Set(() => Tower.WatchForFoible(slot, WhileOpen(RefreshLocalizationFunction)));
    }

    private static void ShowWeakSpot(UITowerEnterComponents.Buff card, int slot, SkillData skill)
    {
        var (constellation, isWorking) = (Rows<CollectionGroupTableData>.Get(Store.Constellations[slot]), Tower.ActiveSkill(slot));
        var quality = TowerSystem.GetBuffConfig(Store.Buffs[slot])!.quality;
        card.Frame.Show("ui-item-" + ItemCard.QualityName(BuffFrames[quality]));
        card.Sign.Show(constellation.Icon);
        (card.Sign.Alpha, card.Working.Active) = (isWorking ? 1 : 0.6f, isWorking);
        card.Needs.Format("爬塔弱点本地化04", constellation.Name);
        card.Attribute.Text = AttributeMsgTableData.GetName(skill.GetGetAttributeType());
        card.Value.Text = Percent(skill.GetBuffValue(1));
        card.Value.Color = Theme.ColorOf(isWorking ? "text-up" : "text-sub");
    }

    private void Buy(int slot)
    {
        // Nothing is redrawn after a failed purchase; the player is shown what is lacking instead.
        if (!Tower.BuyFoible(slot))
        {
            UILackView.Show(CURRENCY_TYPE_BLUE_DIAMOND);
            return;
        }

        RefreshLocalizationFunction();
    }
}
