namespace Game.Modes.BlocWar;

/// <summary>A fight that has just ended.</summary>
public sealed class UIBlocWarResultModel(OperationData damage, int score, float constellationBonus, int teamSize) : UIModel
{
    public OperationData Damage { get; } = damage;

    public int Score { get; } = score;

    public float ConstellationBonus { get; } = constellationBonus;

    /// <summary>As many coins and progress points does the fight bring.</summary>
    public int TeamSize { get; } = teamSize;

    public bool IsRecord { get; init; }

    /// <summary>The player's progress points before the fight.</summary>
    public long OldProgress { get; init; }

    public Action? OnCloseCB { get; init; }
}
