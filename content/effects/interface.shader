# For pictures of what is locked or out of reach.
shader UI/UIDesaturate
  grey
