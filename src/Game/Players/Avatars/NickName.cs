namespace Game.Players;

/// <summary>
/// A player's name, shown letter for letter. A light sweeps over a coloured name; a plain one keeps the colour given in the markup.
/// </summary>
public sealed class NickName : Label
{
    private const int MostCharacters = 24;
    private const float SweepSeconds = 2.4f;
    private const float LightStrength = 0.75f;

    // The colours are light, so on paper they are mixed with its ink.
    private const float InkShare = 0.42f;

    private readonly TextBlock _light = new();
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
        // White letters would vanish on paper, so there the light is the colour itself.
        var light = IsOnPaper ? color : Color.White;
        (_light.Text, _light.Style) = (Text, TextStyle with { Color = light.WithAlpha(LightStrength), Outline = 0 });
    }

    protected override void OnBuilt()
    {
        Rich = false;
        _plain = (Color, Outline);
    }

    protected override void Draw(Painter painter)
    {
        base.Draw(painter);
        if (_special == null || Text.Length == 0)
        {
            return;
        }

        var area = LocalRect;
        var share = (float)(Time.RealTime % SweepSeconds) / SweepSeconds;
        painter.PushClip(new Rect(float.Lerp(area.X - area.Height, area.MaxX, share), area.Y, area.Height, area.Height));
        painter.DrawText(_light, area.Inset(Padding));
        painter.PopClip();
    }

    private static string Shorten(string text) =>
        string.Concat(text.EnumerateRunes().Where(rune => !System.Text.Rune.IsControl(rune)).Take(MostCharacters));
}
