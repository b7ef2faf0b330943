namespace Game.UI;

/// <summary>A golden membership card above a <see cref="Window"/>, with somebody who is glad to have it.</summary>
public sealed class GoldCard : Widget
{
    /// <summary>Whoever holds the card up.</summary>
    public FigureView Holder => Parts.Holder;

    public string Figure { set => Holder.Figure = value; }

    public string Icon { set => Parts.Icon.Show(value); }

    private GoldCardComponents Parts => field ??= GoldCardComponents.Bind(this);

    /// <summary>Writes a formatted text on the card.</summary>
    public void Inscribe(string key, object argument)
    {
        Parts.Inscription.Active = true;
        Parts.Inscription.Format(key, argument);
    }

    public void Celebrate()
    {
        Parts.Confetti.Play();
        Parts.Card.Bump();
    }
}
