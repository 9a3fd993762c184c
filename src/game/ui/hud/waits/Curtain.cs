namespace Zelk;

/// <summary>Covers the whole screen: with a picture, or with black.</summary>
sealed class Curtain
{
    /// <summary>A picture is whole for two units of its strength, before the last one fades.</summary>
    const float FadeFrom = 3;

    Picture _black = null!;
    Picture _picture = null!;
    Label _text = null!;
    Label _centerText = null!;

    public void Link(Picture black, Picture picture, Label text, Label centerText)
    {
        (_black, _picture, _text, _centerText) = (black, picture, text, centerText);
        Lift();
    }

    /// <summary>For something that takes its time, which a line below the picture says.</summary>
    public void Show(string picture)
    {
        Show(picture, FadeFrom);
        _text.Enabled = true;
        _text.Color = _picture.Color;
        _centerText.Text = "";
        _centerText.Enabled = false;
    }

    /// <summary>With words in the middle of the picture.</summary>
    public void Show(string picture, string words)
    {
        Show(picture, 1);
        _centerText.Text = words;
        _centerText.Enabled = true;
    }

    /// <param name="strength">It is black until the last unit of this fades.</param>
    public void ShowBlack(float strength)
    {
        _black.Enabled = true;
        _black.Color = Color.Black with { A = strength };
    }

    /// <summary>Uncovers the screen little by little; true as soon as all of it is seen.</summary>
    public bool Fade(float speed)
    {
        var cover = _picture.Enabled ? _picture : _black;
        if (!cover.Enabled)
            return false;
        cover.Alpha -= speed * Time.Delta;
        _text.Color = cover.Color;
        if (cover.Alpha > 0)
            return false;
        Lift();
        return true;
    }

    /// <summary>Uncovers the screen at once.</summary>
    public void Lift()
    {
        _black.Enabled = _picture.Enabled = _text.Enabled = _centerText.Enabled = false;
        Forget();
    }

    /// <summary>Pictures that cover everything are large, and may not come again for long.</summary>
    void Forget()
    {
        if (_picture.Sprite.Exists(out var old))
        {
            App.Current.Assets.Release(old.Texture);
            App.Current.Assets.Release(old);
        }
        _picture.Sprite = null;
    }

    void Show(string picture, float strength)
    {
        Forget();
        _picture.Sprite = ResourceManager.Load<Sprite>(picture, ".png");
        _picture.Color = Color.White with { A = strength };
        _picture.Enabled = true;
    }
}
