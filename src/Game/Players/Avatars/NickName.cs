namespace Game.Players;

/// <summary>
/// A player's name, shown letter for letter. A coloured name shimmers; a plain one keeps the colour given in the markup.
/// </summary>
public sealed class NickName : Label
{
    private const int MostCharacters = 24;
    private const float ShimmerSeconds = 2.4f;

    // The colours are light, so on paper they are mixed with its ink.
    private const float InkShare = 0.42f;

    private (Color Color, float Outline) _plain;
    private Color? _special;

    private bool IsOnPaper => _plain.Outline == 0;

    /// <summary>A stranger's words cut to a sensible length, and made harmless for use inside a rich text.</summary>
    public static string Literal(string text) => Shorten(text).Replace('<', '‹').Replace('>', '›');

    public void Show(PlayerLook player) => Show(player.Current.DisplayName, player.Current.NickNameColorId);

    public void Show(string nickName, string? colorAvatarId = null)
    {
        var color = UICommonTools.GetNickNameColor_color(colorAvatarId);
        _special = color == Color.White ? null : IsOnPaper ? Color.Lerp(color, _plain.Color, InkShare) : color;
        Text = Shorten(nickName);
        Color = _special ?? _plain.Color;
    }

    protected override void OnBuilt()
    {
        Rich = false;
        _plain = (Color, Outline);
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        if (_special is { } color)
        {
            var wave = MathF.Sin((float)(Time.RealTime % ShimmerSeconds) / ShimmerSeconds * MathF.Tau);

            // In steps, since each colour is drawn anew.
            Color = Color.Lerp(color, Color.White, MathF.Round(Math.Max(0, wave) * 4) / (IsOnPaper ? 20 : 8));
        }
    }

    private static string Shorten(string text) =>
        string.Concat(text.EnumerateRunes().Where(rune => !System.Text.Rune.IsControl(rune)).Take(MostCharacters));
}
