namespace Game.Growth;

/// <summary>One constellation: its heroes, what the chosen one gives and can do, the bonus of the stars, and the spirit.</summary>
public sealed class UICollectionInfoView : UIBaseView<UICollectionInfoComponents, UICollectionInfoModel>
{
    private const float FlightSeconds = 0.7f;
    private const float FlightHeight = 160;
    private const int ShownBonuses = 2;

    private CollectionGroupTableData _group = null!;
    private CollectionTableData _hero = null!;

    private static CollectionBuffSystem Collections => SystemsManager.GetInstance().CollectionBuffSystem;

    private static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    private RoleTableData Role => RoleTableDatas.GetInstance().roleTableDatas[_hero.id];

    public override UIModel CreateSample() => new UICollectionInfoModel(Rows<CollectionGroupTableData>.All[0].id);

    protected override void OnLoadedFunction()
    {
        Ui.Help.Clicked.Add(() => UIInfoTextScrollView.Show("星座帮助"));
        Ui.Totals.Clicked.Add(() => UIManager.GetInstance().Open<UICollectionAttributeMsgView>(Model));
        Ui.Light.Clicked.Add(Light);
        Ui.Visit.Clicked.Add(() => UIManager.GetInstance().Open<UIRoleView>(new UIRoleModel(_hero.id, OpenSource.Collection)));
        Ui.Obtain.Clicked.Add(() => UIManagerExtension.InterfaceJumpFunction($"{Role.roleUnlockValue}", Role.roleUnlockValue1));
        Ui.Obtain.Refused.Add(() => UICommonTools.ShowTips("role_needs_pieces", Role.mergeRoleNeedPieceCount));
        Ui.Merge.Clicked.Add(() => Roles.MergeRole(_hero.id));
        Ui.Buy.Buys(() => Roles.BuyRole(Role));
    }

    protected override void OnOpenFunction()
    {
        _group = Rows<CollectionGroupTableData>.Get(Model.ID);
        _hero = _group.Heroes[0];
        Ui.FlyingStar.Active = false;
        MSG_ROLE_PROMOTE_DONE.Listen(OpenScope, _ => RefreshLocalizationFunction());
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ => RefreshLocalizationFunction());
    }

    protected override void RefreshLocalizationFunction()
    {
        var stars = Collections.GetStarCount(_group.id);
        Ui.Header.Show(_group);
        Ui.Heroes.Show(_group.Heroes, ShowHero);
        Ui.Bonus.Text = stars > 0
            ? string.Join("     ", _group.BonusesAt(stars).Take(ShownBonuses).Select(UICollectionAttributeMsgView.Describe))
            : Localization.Format("collection_no_stars");
        var level = Math.Max(1, Roles.GetRole_Level_Exp(_hero.id).Level);
        var owning = UICollectionAttributeMsgView.Describe(_hero.HavingBonuses(level)[0]);
        Ui.Owning.Text = $"{Localization.Format("装备界面文字key03")}   {owning}";
        ShowSpirit(stars);
        ShowButtons();
    }

    private void ShowHero(UICollectionInfoComponents.Hero place, CollectionTableData hero)
    {
        place.Root.Name = $"Hero{hero.id}";
        place.Card.Show(RoleCardState.Of(hero.id));
        place.Card.IsChosen = hero == _hero;
        place.Card.Dot.ActiveValue = Collections.HasNews(hero.id);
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

        var isAwake = stars >= _group.MagicElfUnlockStar;
        Ui.SpiritCard.Show(spirit.Look);
        Ui.SpiritCard.IsLocked = !isAwake;
        Ui.SpiritName.Key = spirit.name;
        Ui.SpiritLevel.Text = isAwake ? $"Lv.{stars}" : Localization.Format("星座未解锁提示", _group.MagicElfUnlockStar);
        Ui.SpiritSkill.Text = skill.GetDescription(Math.Max(stars, _group.MagicElfUnlockStar));
    }

    private void ShowButtons()
    {
        var isOwned = Roles.ProxyLogic.IsOwnThisRole(_hero.id);
        Ui.Light.Active = Collections.CanLight(_hero.id);
        Ui.Visit.Active = isOwned && !Ui.Light.Active;
        Ui.Merge.Active = Roles.CanMerge(_hero.id);
        var isWanted = !isOwned && !Ui.Merge.Active;
        Ui.Buy.Active = isWanted && Role.roleUnlockType == RoleUnlockType.Diamonds;
        Ui.Buy.Show(GameConstants.CURRENCY_TYPE_DIAMOND, Role.roleUnlockValue);
        Ui.Obtain.Active = isWanted && !Ui.Buy.Active;
        Ui.Obtain.Interactable = Role.roleUnlockType == RoleUnlockType.OtherFeature && FeatureJumps.Exists($"{Role.roleUnlockValue}");
    }

    private void Light()
    {
        Collections.Light(_hero);
        ShowButtons();
        UIManager.GetInstance().PlayOneShot("promote");
        Ui.FlyingStar.Active = true;
        Ui.FlyingStar.Position = Ui.Heroes[Array.IndexOf(_group.Heroes, _hero)].Root.Position;
        Ui.FlyingStar.TweenArc(Ui.Header.StarCount.Position, FlightHeight, FlightSeconds).Unscaled().OwnedBy(OpenScope).OnComplete(() =>
        {
            Ui.FlyingStar.Active = false;
            RefreshLocalizationFunction();
            Ui.Header.StarCount.Bump(1.6f);
            Ui.Burst.Play();
        });
    }
}
