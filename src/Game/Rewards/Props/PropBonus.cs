namespace Game.Rewards;

/// <summary>A bonus that grows with a prop's level, either evenly or by steps that shrink by <paramref name="Ratio"/>.</summary>
public readonly record struct PropBonus(AttributeParametersMark Mark, float Initial, float Increase, float Ratio)
{
    public float Linear(int level) => Initial + Increase * (level - 1);

    public float Geometric(int level) => Ratio == 1 ? Linear(level) : Initial + (1 - MathF.Pow(Ratio, level - 1)) * Increase / (1 - Ratio);
}
