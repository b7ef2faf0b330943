using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

/// <summary>A fight that has been booked.</summary>
public sealed class UIBlocWarResultModel(OperationData damage, int score, IReadOnlyList<int> team, bool isRecord, Action? onClose) : UIModel
{
    public OperationData Damage { get; } = damage;

    public int Score { get; } = score;

    public IReadOnlyList<int> Team { get; } = team;

    public bool IsRecord { get; } = isRecord;

    /// <summary>A coin for each hero, and energy for each point.</summary>
    public DropResult Contents { get; } =
        new([.. new[] { (ID: CURRENCY_TYPE_BLOCWAR_SHOP_COIN, Count: team.Count), (ID: CURRENCY_TYPE_BLOCWAR_EXP_COIN, Count: score) }
        .Where(pay => pay.Count > 0).Select(pay => DropResultItem.OfID(pay.ID, pay.Count))]);

    public Action? OnCloseCB { get; } = onClose;
}
