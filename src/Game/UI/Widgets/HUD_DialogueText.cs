namespace Game.UI;

/// <summary>A speech bubble that pops out, types its text, stays a while and folds shut. Its target may be on the field.</summary>
public sealed class HUD_DialogueText : Box
{
    private const int ShortLine = 10;

    /// <summary>Characters a second; short lines are typed at half of it.</summary>
    public float Speed { get; set; } = 40;

    public float HoverTime { get; set; } = 3;

    private HUD_DialogueTextComponents Parts => field ??= HUD_DialogueTextComponents.Bind(this);

    public float GetOpenTime(string text)
    {
        var letters = text.Count(letter => letter != ' ');
        return letters / (letters > ShortLine ? Speed : Speed / 2);
    }

    /// <summary>Plays an animation event's argument: a key, and after a comma the milliseconds to stay.</summary>
    public void ControlPlay(string argument)
    {
        if (argument.Split(',', StringSplitOptions.RemoveEmptyEntries) is [var key, .. var rest])
        {
            StartDoText(key, CellParser.TryParse(rest.FirstOrDefault(), out int milliseconds) ? milliseconds / 1000f : HoverTime);
        }
    }

    public void StartDoText(string key, float hoverTime)
    {
        StopTween();
        (HoverTime, Active) = (hoverTime, true);
        Parts.Words.Format(key);
        var (block, seconds) = (Parts.Words.Block, GetOpenTime(Parts.Words.Text));
        block.VisibleCharacters = 0;
        Tween.Value(0, block.Characters, seconds, shown => block.VisibleCharacters = (int)MathF.Ceiling(shown))
            .WithEase(Ease.Linear).WithTarget(Parts.Words).Unscaled();
        Parts.Pop.HoverTime = seconds + hoverTime;
        Parts.Pop.StartTween(() => Active = false);
    }

    public void StopTween()
    {
        Parts.Words.KillTweens();
        Active = false;
    }
}
