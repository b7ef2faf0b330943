using Game.Events.Fair;
using Game.Events.Holy;

namespace Game.Growth;

/// <summary>One defeat: who won it, and the advice and shelves for its level type.</summary>
public sealed class UIChallengeFailedModel : UIModel
{
    /// <summary>A team of fewer heroes is offered another.</summary>
    public const int SmallTeam = 4;

    private readonly DefeatWindowRow? _row;

    public UIChallengeFailedModel(int levelType, Action? onClose = null)
    {
        this.levelType = levelType;
        OnCloseCB = onClose;
        _row = Rows<DefeatWindowRow>.Find(levelType);
        if (GameServer.GetInstance().SpriteHelper?.GetMonsters().FirstOrDefault(unit => unit.IsBoss && !unit.IsDying) is { } boss)
        {
            Boss = new StandingBoss(boss.TableId, (boss.Hp / boss.HpMax).ToClip());
        }
    }

    public int levelType { get; }

    public Action? OnCloseCB { get; }

    /// <summary>Null after a defeat in the street.</summary>
    public StandingBoss? Boss { get; init; }

    /// <summary>Whether the holy realm has places for more spirits than the player owns.</summary>
    public bool LacksMystics { get; init; } =
        SystemManagement.IsSystemOpen(SystemIds.HolyRealm) && HolyRuntime.Current.IsMysticCountLessThanSlotCount();

    public int CardLimit => _row?.CardLimit ?? 0;

    /// <summary>The advice whose features are open and whose videos are not used up.</summary>
    public List<DefeatAdvice> FindAdvice() => [.. (_row?.Advice ?? []).Where(advice => advice.EnableDisplay && AdviceVideo.IsLeft(advice))];

    /// <summary>The first conditional shelf that fits the player, then the default shelf, then those of a theme's spirits.</summary>
    public List<int> FindShelves()
    {
        if (_row == null)
        {
            return [];
        }

        (int Shelf, bool Fits)[] conditions =
        [
            (_row.ConditionShelves1, RoleProxy.GetInstance().GetAllOwnedRoleCount() < SmallTeam),
            (_row.ConditionShelves2, LacksMystics),
            (_row.ConditionShelves3, SystemsManager.Current.PropGrowthSystem.CheckAllPropsNoneQualityBeyond6()),
        ];
        var fitting = conditions.Where(it => it.Shelf > 0 && it.Fits && IsEffective(it.Shelf)).Select(it => it.Shelf).Take(1);
        var spirits = Battlefield.IsThemeRunning ? ActivityHolySystem.Current?.GetValidGiftPackage() ?? [] : [];
        return [.. fitting, _row.DefeatShop, .. spirits.Select(spirit => spirit.PopOffer)];
    }

    // The endless dungeon pays its waves when the window closes, so a window that is never shown must still pay.
    public override void OnDropped() => OnCloseCB?.Invoke();

    private static bool IsEffective(int shelfID) => !ShopSystem.GetInstance().CheckAllPackagesSoldOutOrOffShelfInSpecialShelf(shelfID);
}
