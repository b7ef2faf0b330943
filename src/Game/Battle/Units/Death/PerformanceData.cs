namespace Game.Battle;

/// <summary>One item of a death show; <see cref="DyingData"/> shows which parameters each kind uses.</summary>
public readonly record struct PerformanceData(
    PerformanceEnum Type,
    string StringParameter_1 = "",
    string StringParameter_2 = "",
    int IntParameter = 0,
    float FloatParameter = 0,
    bool BoolParameter = false,
    Vector2 Position = default);
