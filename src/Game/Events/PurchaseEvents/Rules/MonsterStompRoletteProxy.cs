/*
 * Runs one purchase event's wheel on top of PityRoulette, which gets the tables and coin from the
 * owner's terms and keeps its state in the owner's record. Added here are the points paid with the
 * prizes and the wishes: both DropOf overloads turn a mark into a wish through WishFor and hand it
 * to WishedDrop with the table's own drop. Wishes sit in the record, so a new run starts without
 * them.
 */
namespace Game.Events.PurchaseEvents;

/// <summary>A purchase event's roulette: every spin also earns points, and the marked prizes follow the player's two wishes.</summary>
public sealed class MonsterStompRoletteProxy(PurchaseEvent owner) : PityRoulette(
    $"{owner.Terms.TablePrefix}Spin", $"{owner.Terms.TablePrefix}SpinTimeReward", $"{owner.Terms.TablePrefix}Spin_Group",
    owner.Terms.Coin, owner.Terms.Reason)
{
    /// <summary>
    /// One config entry holds both rates: value 1 is the coin price of a spin, value 2 the points
    /// it earns.
    /// </summary>
    private const int TurnConfig = 406;
    private const int WeaponMark = 1;
    private const int WingMark = 2;

    public override IPityRouletteRecord Record => Data;

    public bool HasWishedWing => Data.WingWishPoolID != 0;

    public bool HasWishedWeapon => Data.GodWeaponWishPoolID != 0;

    protected override CurrencyObtainPass PrizePass => CurrencyObtainPass.怪兽踩踏;

    /// <summary>
    /// Read through the owner each time, since a new run replaces the record and a kept reference
    /// would go on writing to the old one.
    /// </summary>
    private RTSMonsterStompRouletteData Data => owner.Record.RouletteData;

    public static int RewardOfTurn(int times) => times * BaseConfig.Int(TurnConfig, 2);

    public override string ExtraOf(int spins) =>
        Localization.Format("转盘本地化09", $" <sprite name={CurrencyHelper.GetCurrencyIconName(owner.Terms.Points)}> x{RewardOfTurn(spins)}");

    public override int ConsumeOfTurn(int times) => times * BaseConfig.Int(TurnConfig, 1);

    public override int DropOf(RouletteData item) => WishedDrop(WishFor(item.reward_mark), item.excelAwardDropID);

    public override int DropOf(SpinTimeReward award) => WishedDrop(WishFor(award.spid), award.exceldropID);

    /// <summary>A 0 leaves the wish as it is.</summary>
    public void Wish(int wing, int weapon)
    {
        // Wish(0, 7) keeps the wing and sets the weapon to 7, so a wish can be changed here but
        // not cleared.
        Data.WingWishPoolID = wing != 0 ? wing : Data.WingWishPoolID;
        Data.GodWeaponWishPoolID = weapon != 0 ? weapon : Data.GodWeaponWishPoolID;
    }

    // The news of the prizes comes before any that their grants make, which may then take its place.
    protected override void Pay(List<int> won, Vector2 from)
    {
        won.ForEach(BroadcastNewsProxy.GetInstance().PurchaseEventRoute);
        base.Pay(won, from);
        CoinProxy.GetInstance().AddCoinWithAnimation(
            owner.Terms.Points, RewardOfTurn(won.Count), from, false, true, owner.Terms.Reason);
    }

    protected override void OnTurned(int spins) => owner.Terms.Spun.Post(spins);

    protected override void OnSpun(int itemID, int spinNumber) => owner.Terms.ReportSpin(itemID, spinNumber);

    /// <summary>
    /// An unmarked prize yields 0, the same value as a wish not yet made.
    /// </summary>
    private int WishFor(int mark) => mark switch
    {
        WeaponMark => Data.GodWeaponWishPoolID,
        WingMark => Data.WingWishPoolID,
        _ => 0,
    };
}
