namespace Game.Social;

/// <summary>A place in a ranking: a medal for the first three, a plain number for the rest.</summary>
public sealed class RankBadge : Widget
{
    private const float PlainSize = 40;
    private const float PhraseSize = 27;

    private static readonly string[] Metals = ["text-gold", "common", "legendary-dark"];

    private RankBadgeComponents Parts => field ??= RankBadgeComponents.Bind(this);

    /// <summary>The rank counts from 1; 0 or less is no place at all.</summary>
    public void Show(int rank, string? text = null)
    {
        Parts.Medal.Active = rank > 0 && rank <= Metals.Length;
        Parts.RankValue.Active = !Parts.Medal.Active;
        var isPhrase = text?.Contains(' ') == true;
        (Parts.RankValue.Wrap, Parts.RankValue.FontSize) = (isPhrase, isPhrase ? PhraseSize : PlainSize);
        Parts.RankValue.Text = Parts.MedalValue.Text = text ?? (rank > 0 ? $"{rank}" : "-");
        Parts.Medal.Color = Theme.ColorOf(Metals[Math.Clamp(rank - 1, 0, Metals.Length - 1)]);
    }
}
