namespace Zelk;

/// <summary>One variant of an ingredient: its picture, and how many there are of how many.</summary>
public sealed class IngredientView : Component
{
    const string SUFFICIENT_COLOR_NAME = "black";
    const string INSUFFICIENT_COLOR_NAME = "red";

    static readonly Color SUFFICIENT_IMAGE_COLOR = Color.White;
    static readonly Color INSUFFICIENT_IMAGE_COLOR = new(1, 1, 1, 0.5f);

    Label _text = null!;
    Picture _image = null!;

    public void SetText(int count, int availableCount)
    {
        _text.Enabled = true;
        _text.Text = $"<color={(availableCount < count ? INSUFFICIENT_COLOR_NAME : SUFFICIENT_COLOR_NAME)}>{availableCount}</color>/{count}";
    }

    /// <returns>Whether there is a variant to show.</returns>
    public bool SetSprite(Sprite? sprite, bool isSufficient)
    {
        var exists = sprite != null;
        SceneObject.SetActive(exists);
        _image.SetSprite(sprite);
        _image.Color = isSufficient ? SUFFICIENT_IMAGE_COLOR : INSUFFICIENT_IMAGE_COLOR;
        _image.Enabled = exists;
        return exists;
    }
}
