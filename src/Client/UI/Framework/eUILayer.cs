/// <summary>
/// Orders windows by number, so "below layer_popup" means layer0 to layer5.
/// </summary>
public enum eUILayer { layer0, layer1, layer2, layer3, layer4, layer5, layer_popup = 10, layer_block = 20, layer_always = 30 }
