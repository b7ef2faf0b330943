/*
 * Grants one sample of each reward type through DropSystem and checks that the owning feature's
 * state changes and that the reward can be displayed. Kinds pairs each reward with a function that
 * reads the owner's state, and the test calls that function before and after the drop.
 * ClearTheScreen runs after the grant and after the display, so that popups of one reward don't
 * disturb the next check.
 */
using System.Text.Json;
using Game.Debug;
using Game.Events.Fair;
using Game.Events.Holy;
using Game.Modes.Fishing;
using Game.Modes.Towers;
using static Game.Rewards.DropContentItemType;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>Every kind of reward, against the feature that really owns it.</summary>
public sealed class RewardKindTests : LevelTest
{
    [Fact]
    public void EveryKindReachesItsOwnerAndIsShownWithAPictureAndAName()
    {
        FastForward.PastLevel(150);
        // With the fight paused, a change in a balance or attribute can be put down to the drop.
        TestGame.PauseFight();
        Game.Play(2);
        // Has to come before Kinds, which reads Mystics[1] of the current holy activity straight
        // away.
        ThemeSamples.GatherSpirits();
        var kinds = Kinds();
        // Compares the covered types with the whole enum apart from its lowest value, so a new
        // member without a sample fails here. Distinct is needed because Currency has two samples.
        Assert.Equal(Enum.GetValues<DropContentItemType>().Skip(1), kinds.Select(kind => kind.Reward.Type).Distinct().Order());

        foreach (var (reward, held) in kinds)
        {
            var before = held();
            // The JSON taken before and after shows that DropItem leaves the caller's reward
            // unchanged; what was really given is in its return value.
            var given = JsonSerializer.Serialize(reward);
            var granted = DropSystem.GetInstance().DropItem(reward, CurrencyObtainPass.GM);
            ClearTheScreen();
            Assert.True(!before.Equals(held()), $"{reward.Type} {reward.ID} was not granted.");
            Assert.Equal(given, JsonSerializer.Serialize(reward));

            UICommonTools.ShowRewards(granted);
            Game.Play(1.5);
            var card = Game.Host.Require<Widget>(nameof(UIInfoDropRewardView)).GetBelow<ItemCard>();
            Assert.True(card != null && RewardLook.Of(reward) is { IsBlank: false, Name.Length: > 0 }, $"{reward.Type} is not shown.");
            ClearTheScreen();
        }
    }

    private void ClearTheScreen()
    {
        Game.Play(0.2);
        // Waiting popups are dropped before the open views are closed, so none can move up into
        // the freed place.
        UIManager.GetInstance().ClearPopupCache();
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(0.5);
    }

    private static List<(DropResultItem Reward, Func<object> Held)> Kinds()
    {
        // The same spirit object supplies the ID to grant and the state to read, so both refer to
        // one mystic.
        var (spirit, heads) = (ActivityHolySystem.Current!.Mystics[1], HeadProxy.GetInstance());
        // Currency is listed twice because the tower's coins are kept by their own proxy and not
        // read from Wallet. For RandomCommonItem the currency received isn't known beforehand, so
        // the whole group is summed.
        return
        [
            (new(Currency, CURRENCY_TYPE_DIAMOND, 5), () => Wallet.GetNumber(CURRENCY_TYPE_DIAMOND)),
            (new(Currency, CURRENTY_TYPE_CONSTELLATION_TOWER, 2), () => ConstellationTowerProxy.GetInstance().GetCoinNumber()),
            (new(Item, 3001, 1), () => SystemsManager.GetInstance().PropGrowthSystem.ProxyLogic.GetPropLevel_CountItem(3001)),
            (new(Role, 212, 1), () => RoleProxy.GetInstance().IsOwnThisRole(212)),
            (new(HookCurrency, CURRENCY_TYPE_GOLD, 6000), () => Wallet.GetBalance(CURRENCY_TYPE_GOLD)),
            (new(SpecialProducts, 1900001, 1), () => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.Vip28Days)),
            (new(DropContentItemType.Buff, 1, 1), () => Player.GetInstance().MainRoleProperty![COMBAT_ATTRIBUTE_ATTACK_POWER]),
            (new(FishingBait, 2900011, 3), () => FishBaitProxy.GetInstance().GetFishBaitCount(2900011)),
            (new(HolyPiece, 3900001, 3), () => HolyRuntime.Current.GetMystic(3900001)!.piece),
            (new(RolePiece, 101, 4), () => RoleProxy.GetInstance().GetRolePiece(101)),
            (new(ActivityMystic, spirit.ID, 1), () => spirit.Composed),
            (new(Avatar, 2004, 1), () => heads.IsOwnAvatar(heads.tableDatas[2004].avatarType, 2004)),
            (new(WingAvatar, 2, 1), () => WingProxy.GetInstance().IsOwnedOneAvatar(2)),
            (new(CommonItem, 17000001, 2), () => BackpackProxy.GetInstance().GetCommonItemNumer(17000001)),
            (new(RandomCommonItem, CURRENTY_TYPE_GOD_WEAPON_RANDOM, 3), () => CURRENCY_TYPE_GODWEAPON_GROUP.Values.Sum(Wallet.GetNumber)),
        ];
    }
}
