namespace Game.UI;

// Whoever waits for an answer keeps taps away meanwhile, and finds the player in the same place or elsewhere.
public sealed partial class UIManager
{
    /// <summary>How long a player waits for an answer at most before they can go on.</summary>
    public const int PatienceSeconds = 10;

    private readonly UITopMaskModel _heldMask = new(useSafeTimer: false, timerLength: 0);

    // Those of a player who has logged out no longer count, whenever they end.
    private readonly List<Scope> _holds = [];
    private int _arrivals;
    private bool _isElsewhere;

    /// <summary>
    /// Whether what runs is an answer to something asked in a place that the player has left. It leads nowhere and opens no screen.
    /// </summary>
    public bool IsElsewhere => _isElsewhere;

    // The mode, and in it the screen that fills the display.
    private (int Arrivals, UIBaseView? Screen, int? Opening) Place
    {
        get
        {
            var screen = _active.FindLast(FillsDisplay);
            return (_arrivals, screen, screen?.Openings);
        }
    }

    /// <summary>A game mode has begun, which is another place.</summary>
    public void NoteArrival() => _arrivals++;

    /// <summary>Binds the answers to something to the place where it is asked.</summary>
    /// <param name="isDeaf">Taps are kept away until the answer, so that only the game itself can have changed the screen.</param>
    public Action<Action> AnswerHere(bool isDeaf)
    {
        var place = Place;
        return answer =>
        {
            var outer = _isElsewhere;
            _isElsewhere = isDeaf ? place.Arrivals != _arrivals : place != Place;
            Guard.Run(answer);
            _isElsewhere = outer;
        };
    }

    /// <summary>Keeps taps away until the result is disposed, whoever else opens or closes the mask.</summary>
    public Scope HoldTaps()
    {
        var hold = new Scope();
        hold.Defer(() => ReleaseTaps(hold));
        _holds.Add(hold);
        if (!PanelIsOpen<UITopMaskView>())
        {
            Open<UITopMaskView>(_heldMask);
        }

        return hold;
    }

    /// <summary>Lets go after some seconds, and then says that no answer has come; the answer may still be used.</summary>
    public Scope HoldTaps(int seconds)
    {
        var hold = HoldTaps();
        hold.After(seconds * TimeHelper.MillisecondsPerSecond, () =>
        {
            hold.Dispose();
            UICommonTools.ShowNoAnswer();
        });
        return hold;
    }

    /// <summary>Keeps taps away until the result is called. What was to follow no longer does once the player has been let go.</summary>
    public Action HoldTapsUntil(Action then)
    {
        var hold = HoldTaps(PatienceSeconds);
        return () =>
        {
            if (hold.Count > 0)
            {
                hold.Dispose();
                then();
            }
        };
    }

    public void OpenTopMask() => Open<UITopMaskView>();

    public void CloseTopMask()
    {
        if (_holds.Count > 0)
        {
            Open<UITopMaskView>(_heldMask);
        }
        else
        {
            Close<UITopMaskView>();
        }
    }

    private static bool FillsDisplay(UIBaseView view) =>
        !view.Config.IsOverlay && (view.Config.Layer == UIPanelLayer.Normal || view.Config.CoversField);

    private static bool LeadsOn(UIBaseView view) => FillsDisplay(view) || view is UICutSceneView;

    private void ReleaseTaps(Scope hold)
    {
        if (_holds.Remove(hold) && _holds.Count == 0 && GetPanelLastedOpenModel(nameof(UITopMaskView)) == _heldMask)
        {
            Close<UITopMaskView>();
        }
    }
}
