/*
 * Shows one constellation around a chosen hero. OnOpenFunction loads the group from Model.ID and
 * chooses its first hero; RefreshLocalizationFunction draws everything from _group and _hero, so
 * both must be set before it runs. A tap on a hero card changes _hero and redraws, as do the
 * messages for a promotion and for an obtained hero. Lighting a star takes a longer path: the
 * buttons change at once, and the full redraw waits until the flying star reaches the header.
 */
namespace Game.Growth;

/// <summary>One constellation: its heroes, what the chosen one gives and can do, the bonus of the stars, and the spirit.</summary>
public sealed class UICollectionInfoView : UIBaseView<UICollectionInfoComponents, UICollectionInfoModel>
{
    private const float FlightSeconds = 0.7f;
    private const float FlightHeight = 160;
    private const int LevelsOfABar = 5;

    private CollectionGroupTableData _group = null!;
    private int _hero;

    private static CollectionBuffSystem Collections => SystemsManager.GetInstance().CollectionBuffSystem;

    private static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    /// <summary>
    /// Looked up on each read, so the button handlers, which are attached once in OnLoadedFunction,
    /// act on the hero chosen at the time of the tap.
    /// </summary>
    private RoleTableData Role => RoleTableDatas.GetInstance().roleTableDatas[_hero];

    public override UIModel CreateSample() =>
        new UICollectionInfoModel(Rows<CollectionGroupTableData>.All.MaxBy(group => group.RoleIDs.Count)!.id);

    protected override void OnLoadedFunction()
    {
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UICollectionHelperView>());
        Ui.Totals.Clicked.Add(() => UIManager.GetInstance().Open<UICollectionAttributeMsgView>(Model));
        Ui.Light.Clicked.Add(Light);
        Ui.Visit.Clicked.Add(() => UIManager.GetInstance().Open<UIRoleView>(new UIRoleModel(_hero, OpenSource.Collection)));
        Ui.Obtain.Clicked.Add(() => UIManagerExtension.InterfaceJumpFunction($"{Role.roleUnlockValue}", Role.roleUnlockValue1));
        Ui.Obtain.Refused.Add(() => UICommonTools.ShowTips("role_needs_pieces", Role.mergeRoleNeedPieceCount));
        Ui.Merge.Clicked.Add(() => Roles.MergeRole(_hero));
        Ui.Buy.Buys(() => Roles.BuyRole(Role));
    }

    protected override void OnOpenFunction()
    {
        _group = Rows<CollectionGroupTableData>.Get(Model.ID);
        // Each opening starts at the first hero of the group, whatever was chosen before. The
        // index needs a group with at least one hero.
        _hero = CollectionBuffSystem.GetHeroIdsByGroup(_group.id)[0];
        Ui.FlyingStar.Active = false;
        MSG_ROLE_PROMOTE_DONE.Listen(OpenScope, _ => RefreshLocalizationFunction());
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ => RefreshLocalizationFunction());
    }

    protected override void RefreshLocalizationFunction()
    {
        var stars = Collections.GetStarCount(_group.id);
        Ui.Header.Show(_group);
        Ui.Heroes.Show(CollectionBuffSystem.GetHeroIdsByGroup(_group.id), ShowHero);
        Ui.StarTotal.Text = $"{Localization.Format("秘灵总星级")} {stars}";
        Ui.Bonuses.Show(
            [.. Collections.GetAttributeAdditionByGroup(_group.id)], static (line, bonus) => ShowBonus(line.Icon, line.Words, bonus));
        Ui.NoStars.Active = stars < 1;
        // Without stars the hint depends on the whole group, not on the chosen hero: one hero who
        // can be lit is enough for the first-star text.
        Ui.NoStars.Key = CollectionBuffSystem.GetHeroIdsByGroup(_group.id).Any(Collections.CanLight)
            ? "collection_first_star" : "collection_no_stars";
        ShowBonus(Ui.OwningIcon, Ui.Owning, Collections.Calculate_HavingBonusByHero(_hero));
        ShowSpirit(stars);
        ShowButtons();
    }

    private static void ShowBonus(Image icon, Label words, TableAttributeValue bonus)
    {
        icon.Show(AttributeMsgTableData.GetIconName(bonus.Mark.affectedAttributeID));
        words.Text = UICollectionAttributeMsgView.Describe(bonus);
    }

    private void ShowHero(UICollectionInfoComponents.Hero place, int hero)
    {
        place.Root.Name = $"Hero{hero}";
        place.Card.Show(RoleCardState.Of(hero));
        place.Card.IsChosen = hero == _hero;
        place.Card.Dot.ActiveValue = Collections.HasNews(hero);
        place.Card.Clicked.Set(() =>
        {
            _hero = hero;
            RefreshLocalizationFunction();
        });
    }

    private void ShowSpirit(int stars)
    {
        Ui.Spirit.Active = _group.Spirit != null;
        if (_group.Spirit is not { } spirit || SkillConfig.GetSkillData(spirit.skill1) is not { } skill)
        {
            return;
        }

        var needed = CollectionBuffSystem.GetUnLockStarCount(_group.id);
        var isAwake = stars >= needed;
        Ui.SpiritCard.Show(spirit.Look);
        Ui.SpiritCard.IsLocked = !isAwake;
        Ui.SpiritName.Key = spirit.name;
        Ui.SpiritLevel.Text = isAwake ? UIHelper.FormatLevel(stars) : Localization.Format("星座未解锁提示", needed);
        Ui.SkillIcon.Show(spirit.skillIcon);
        Ui.SkillName.Key = skill.nameKey;
        // The star count serves as the skill level. Before the spirit wakes, the skill is
        // described at the level it will wake with: with 3 stars of 10 needed, the text is for
        // level 10.
        Ui.SpiritSkill.Text = skill.GetDescription(Math.Max(stars, needed));
        var isComplete = stars >= CollectionBuffSystem.GetHeroIdsByGroup(_group.id).Sum(Roles.GetMaxPromotionLevel);
        // The bar fills in steps of five stars: 13 stars give 13 % 5 = 3, so 0.6. A multiple of
        // five gives 0, which is why a group with all its promotions done is set to 1 apart from
        // the formula.
        Ui.Progress.Value = isComplete ? 1 : stars % LevelsOfABar / (float)LevelsOfABar;
    }

    /// <summary>
    /// The order of the steps matters: Visit needs Light to be decided, and Buy and Obtain need
    /// Merge. A hero who is neither owned nor ready to merge gets Buy if the unlock type is
    /// diamonds, and Obtain otherwise.
    /// </summary>
    private void ShowButtons()
    {
        var isOwned = Roles.ProxyLogic.IsOwnThisRole(_hero);
        Ui.Light.Active = Collections.CanLight(_hero);
        Ui.Visit.Active = isOwned && !Ui.Light.Active;
        Ui.Merge.Active = Roles.CanMerge(_hero);
        var isWanted = !isOwned && !Ui.Merge.Active;
        Ui.Buy.Active = isWanted && Role.roleUnlockType == RoleUnlockType.Diamonds;
        Ui.Buy.Show(GameConstants.CURRENCY_TYPE_DIAMOND, Role.roleUnlockValue);
        Ui.Obtain.Active = isWanted && !Ui.Buy.Active;
        Ui.Obtain.Interactable = Role.roleUnlockType == RoleUnlockType.OtherFeature && FeatureJumps.Exists($"{Role.roleUnlockValue}");
    }

    /// <summary>
    /// The star is lit before the flight, so the result does not depend on the animation finishing.
    /// Only the buttons are redrawn here; the callback redraws the totals when the star lands.
    /// </summary>
    private void Light()
    {
        Collections.Light(_hero);
        ShowButtons();
        UIManager.GetInstance().PlayOneShot("promote");
        Ui.FlyingStar.Active = true;
        Ui.FlyingStar.Position = Ui.Heroes.First(place => place.Card.IsChosen).Root.Position;
        Ui.FlyingStar.TweenArc(Ui.Header.StarCount.Position, FlightHeight, FlightSeconds).Unscaled().OwnedBy(OpenScope).OnComplete(() =>
        {
            Ui.FlyingStar.Active = false;
            RefreshLocalizationFunction();
            Ui.Header.StarCount.Bump(1.6f);
            Ui.Burst.Play();
        });
    }
}
