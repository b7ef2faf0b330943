namespace Game.Rewards;

/// <summary>The card of any reward or thing: frame by quality, icon or figure, count and badges. A tap opens its tips.</summary>
public sealed class ItemCard : PictureButton
{
    private const float DesignSize = 160;
    private const float EffectScale = 0.7f;
    private const float VeilAlpha = 0.55f;

    /// <summary>From so many times its height on, a picture lies slantwise across the card, or it would be a mere stick.</summary>
    private const float WidePicture = 2;
    private const float WideTilt = -32;
    private const float WideScale = 1.35f;

    private static readonly string[] QualityNames = ["common", "fine", "rare", "epic", "legendary", "relic", "mythic"];

    public RewardLook Look { get; private set; } = RewardLook.None;

    /// <summary>The reward shown, if the card was filled from one.</summary>
    public DropResultItem? Item { get; private set; }

    /// <summary>Switch it off when the card has a listener of its own.</summary>
    public bool OpensTips { get; set; } = true;

    public override bool TakesPress => base.TakesPress || (OpensTips && Item is not null);

    /// <summary>The text at the bottom right; it may be replaced after <see cref="Show(RewardLook)"/>.</summary>
    public Label Count => Parts.Count;

    public bool IsNew { get => Parts.NewBadge.Active; set => Parts.NewBadge.Active = value; }

    public bool IsChosen { get => Parts.Ring.Active; set => Parts.Ring.Active = value; }

    /// <summary>Veils the card and ticks it off; without a frame there is no card to veil.</summary>
    public bool IsClaimed { get => Parts.Claimed.Active; set => Parts.Claimed.Active = value; }

    /// <summary>Shows the thing as a dark shape on a grey frame, with a padlock.</summary>
    public bool IsLocked
    {
        get => Parts.Padlock.Active;
        set
        {
            Parts.Padlock.Active = value;
            Show(Look, Item);
        }
    }

    private ItemCardComponents Parts => field ??= ItemCardComponents.Bind(this);

    /// <summary>The theme's word for a quality; grades beyond the last keep its look.</summary>
    public static string QualityName(int quality) => QualityNames[Math.Clamp(quality, 1, QualityNames.Length) - 1];

    public void Show(DropResultItem item) => Show(RewardLook.OfCard(item), item);

    public void Show(DropContentItemType type, int id, long count = 0) => Show(new DropResultItem(type, id, count));

    public void Show(RewardLook look) => Show(look, item: null);

    /// <summary>Shows a reward in a look of its own.</summary>
    public void Show(RewardLook look, DropResultItem? item)
    {
        (Look, Item) = (look, item);
        Parts.Face.Show(look.Quality < 1 ? null : "ui-item-" + QualityName(IsLocked ? 1 : look.Quality));
        Parts.Claimed.Color = look.Quality < 1 ? Color.Clear : Theme.ColorOf("plum-4") with { A = VeilAlpha };
        UIHelper.SetImage(Parts.Icon, look.Icon);
        var isWide = Parts.Icon.Sprite is { } picture && picture.Size.X > picture.Size.Y * WidePicture;
        Parts.Icon.LocalRotation = isWide ? WideTilt : 0;
        Parts.Icon.LocalScale = new Vector2(look.IsMirrored ? -1 : 1, 1) * (isWide ? WideScale : 1);
        UIHelper.SetImage(Parts.Badge, look.Badge);
        Parts.Count.Text = look.Count;
        Parts.Figure.Figure = look.Figure;
        Parts.Figure.Active = look.Figure.Length > 0;
        Parts.Framed.Active = look.IsFrame;
        Parts.Enough.Active = look.IsEnough;
        Parts.Icon.Color = Parts.Figure.Color = IsLocked ? Theme.ColorOf("locked") : Color.White;
    }

    /// <summary>Pops the card in with the sound and the effects of its quality.</summary>
    public void Reveal(float delay, bool withSound = true) => this.PopIn(from: 0.4f, delay).OnStart(() =>
    {
        if (withSound)
        {
            UIManager.GetInstance().PlayOneShot("reward-" + QualityName(Look.Quality).Replace("relic", "mythic"));
        }

        var quality = PropTableDatas.GetInstance().GetQualityTableData(Look.Quality);
        PlayEffect("Flash", quality?.effect01);
        PlayEffect("Glimmer", quality?.effect02);
    });

    /// <summary>Sends icons of the reward flying to where it is kept.</summary>
    public void Fly(int icons)
    {
        if (Item is { Type: DropContentItemType.Currency })
        {
            MSG_FLYING_COIN.Post(Item.ID, icons, Position, true);
        }
        else
        {
            MSG_FLYING_CUSTOM_ICON_PROP.Post(Position, icons, "", Look.Icon, true);
        }
    }

    protected override void Act()
    {
        if (OpensTips && Item != null)
        {
            UICommonTools.ClickDropItem(Item, Position);
        }
    }

    // The face is drawn for one size and scaled, so that frame, icon and count keep their proportions.
    protected override void ArrangeChildren(Rect area)
    {
        base.ArrangeChildren(area);
        Parts.Face.SetScale(Math.Min(area.Width, area.Height) / DesignSize);
    }

    // Few cards ever shine, so only those get the widgets for it.
    private void PlayEffect(string name, string? effect)
    {
        var view = Parts.Face.Find(name) as EffectView;
        if (string.IsNullOrEmpty(effect))
        {
            view?.Stop();
            return;
        }

        if (view == null)
        {
            view = WidgetBuilder.Create<EffectView>(Parts.Face);
            (view.Name, view.Size) = (name, Vector2.Zero);
            view.SetScale(EffectScale);
        }

        view.Effect = effect;
        view.Play();
    }
}
