namespace Game.Rewards;

/// <summary>Marks a feature's <c>static void Show(object?[] args)</c> as the tips of one kind.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TipsAttribute(UITipsType type) : Attribute
{
    public UITipsType Type => type;
}
