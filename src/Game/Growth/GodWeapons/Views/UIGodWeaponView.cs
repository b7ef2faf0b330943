/*
 * Runs the god weapon's screen. ShowTab switches between the forge and the skin page; on the
 * forge, Choose stores the selected part and ShowForge redraws everything from it and the proxy.
 * The buttons buy through the proxy and redraw after a success. The skin page reports back through
 * events, which update the weapon shown above and play the strike.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The god weapon floats over its anvil among five seals, above two pages: forging it, and its skins.</summary>
public sealed class UIGodWeaponView : UIBaseView<UIGodWeaponComponents>
{
    private const int ForgeTab = 0;

    /// <summary>
    /// Counts from 1, like GodWeaponTableDatas.Parts.
    /// </summary>
    private int _part = 1;

    private static GodWeaponSystem Weapon => SystemsManager.GetInstance().godWeaponSystem;

    private static GodWeaponProxy Store => GodWeaponProxy.GetInstance();

    public override UIModel? CreateSample()
    {
        BackpackProxy.GetInstance().AddCommonItem(Rows<GodWeaponAvatarTableData>.All[0].materialID_starUp, 18);
        foreach (var (part, seal) in CURRENCY_TYPE_GODWEAPON_GROUP)
        {
            CoinProxy.GetInstance().Gain(seal, 20, CurrencyObtainPass.Default);
            // Part 1 gets level 1 and part 5 level 5, so the sample shows seals at different
            // levels.
            Store.PartLevelDic[part] = part;
        }

        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Changed.Add(ShowTab);
        Ui.UpLevel.Buys(UpLevel);
        Ui.UpStage.Buys(UpStage);
        Ui.Skins.Shown.Add(skin => ShowWeapon(skin.ID));
        Ui.Skins.Raised.Add(Strike);
        Ui.ForgeDot.Watch(() => Store.CanGrow);
        Ui.SkinDot.Watch(() => Store.EnableUpStarCurrency());
        // Each lambda captures its own part, so a click chooses the socket it was added for.
        Array.ForEach(GodWeaponTableDatas.Parts, part => SocketOf(part).Clicked.Add(() => Choose(part)));
    }

    protected override void OnOpenFunction()
    {
        Ui.Tabs.Select(ForgeTab);
        Ui.Sockets.Cascade();
    }

    protected override void RefreshLocalizationFunction()
    {
        // Only the page in view is redrawn; ShowTab draws the other when it is selected.
        if (Ui.Tabs.Selected == ForgeTab)
        {
            ShowForge();
        }
        else
        {
            Ui.Skins.Refresh();
        }
    }

    /// <summary>
    /// Relies on the sockets standing in part order: part 1 is child 0 and part 5 is child 4.
    /// </summary>
    private GodWeaponPart SocketOf(int part) => (GodWeaponPart)Ui.Sockets.Children[part - 1];

    private void ShowTab(int tab)
    {
        Ui.Forge.Active = Ui.Sockets.Active = tab == ForgeTab;
        Ui.Skins.Active = tab != ForgeTab;
        if (tab == ForgeTab)
        {
            ShowForge();
        }
        else
        {
            Ui.Skins.Open(new GodWeaponSkins(), Store.SkinID);
        }
    }

    private void Choose(int part)
    {
        _part = part;
        ShowForge();
    }

    /// <summary>
    /// Also serves skins that are not owned and the bare weapon: LookOf falls back to the plain
    /// look, and the aura is lit only for an owned skin. The effect comes from the row at the
    /// player's stars.
    /// </summary>
    private void ShowWeapon(int skinID)
    {
        var look = GodWeaponAvatarTableDatas.LookOf(skinID);
        Ui.Weapon.Show(look.Icon);
        Ui.SkinName.Text = look.Name;
        Ui.Aura.Active = Store.IsOwnedSkin(skinID, out _);
        if (Store.GetSkin(skinID) is { } skin)
        {
            Ui.Aura.Effect = skin.effectName;
        }
    }

    private void ShowForge()
    {
        ShowWeapon(Store.SkinID);
        Ui.Stage.Format("神器UIkey7", Store.Stage);
        Array.ForEach(GodWeaponTableDatas.Parts, part => SocketOf(part).Show(part, part == _part));
        Ui.Totals.Show([.. Weapon.GetShowAttr(Store.Stage)], (line, total) => line.Root.Show(total.Key, total.Value));
        ShowPart();
        ShowPrices();
    }

    private void ShowPart()
    {
        var (seal, level) = (CURRENCY_TYPE_GODWEAPON_GROUP[_part], Store.GetPartLevel(_part));
        Ui.Seal.Show(DropContentItemType.Currency, seal);
        Ui.PartName.Text = $"{Ui.Seal.Look.Name}  Lv.{level}";
        Ui.Balance.Format("godweapon_balance", UIHelper.FormatBalance(seal));
        // The two lists are paired by position, so a level and the one after it must list the same
        // bonuses in the same order. The next list is read only while the part may rise, as the
        // last level has no successor.
        var next = GodWeaponSystem.ShownBonuses(Store.Stage, _part, level + 1).ToList();
        Ui.Bonuses.Show([.. GodWeaponSystem.ShownBonuses(Store.Stage, _part, level).Index()], (line, now) =>
            line.Root.Show(now.Item.Mark.affectedAttributeID, now.Item.Value, Store.EnableUpLevel(_part) ? next[now.Index].Value : null));
    }

    private void ShowPrices()
    {
        // One of the two buttons shows at a time. At the last stage with all parts full,
        // EnbaleUpStage is false, so the level button stays, disabled and with the maximum text.
        Ui.UpStage.Active = Store.EnbaleUpStage();
        Ui.UpLevel.Active = !Ui.UpStage.Active;
        var stagePrice = Store.tableDatas.GetUpstageCost(Store.Stage);
        Ui.UpStage.Show(stagePrice.Currency, stagePrice.Amount);
        // Depends on any part having room, not just the chosen one, so on a full part the button
        // can still be pressed and UpLevel explains the limit.
        Ui.UpLevel.Interactable = Store.EnableUpLevel() > 0;
        if (Store.EnableUpLevel(_part) && Store.GetUpLevelCost(_part) is var (currency, amount))
        {
            Ui.UpLevel.Show(currency, amount);
        }
        else
        {
            Ui.UpLevel.ShowText(Localization.Format("UIKey_Ring_MainMaxLv"));
        }
    }

    private void UpLevel()
    {
        // Asked before buying to tell a reached limit, which gets a tip, from a purchase that
        // fails, which just returns.
        if (!Store.EnableUpLevel(_part))
        {
            UICommonTools.ShowTips("神器达等级上限key1");
            return;
        }

        if (!Store.UpLevel(_part))
        {
            return;
        }

        UIManager.GetInstance().PlayOneShot("upgrade");
        SocketOf(_part).Bump();
        Strike();
        ShowForge();
    }

    private void UpStage()
    {
        // Taken before the purchase because the new stage brings other factors. Part levels stay
        // the same in between, so the difference shown comes from the stage alone.
        var before = Weapon.GetShowAttr(Store.Stage);
        if (!Store.UpStage())
        {
            return;
        }

        Choose(Store.EnableUpLevel());
        // An attribute missing from the earlier totals starts from 0.
        UIManager.GetInstance().Open<UIGearStageView>(new UIGearStageModel(
            GodWeaponAvatarTableDatas.LookOf(Store.SkinID).Icon,
            Store.Stage,
            [.. Weapon.GetShowAttr(Store.Stage).Select(now => (now.Key, before.GetValueOrDefault(now.Key), now.Value))]));
    }

    /// <summary>
    /// Shared by a part's new level and a raised skin.
    /// </summary>
    private void Strike()
    {
        Ui.Weapon.Bump();
        Ui.Sparks.Play();
    }
}
